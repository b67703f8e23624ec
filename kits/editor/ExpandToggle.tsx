export interface ExpandToggleProps {
  expanded: boolean
  onToggle: () => void
}

/** Gives a low editor more height, or takes it back. */
export const ExpandToggle = (_: ExpandToggleProps) => null
