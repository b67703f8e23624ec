import MuiTooltip, { type TooltipProps } from '@mui/material/Tooltip'

export type { TooltipProps }

/** A hint beside whatever it is about, for pointer, touch and keyboard. The global styles place it above all else. */
export const Tooltip = ({ slotProps, ...rest }: TooltipProps) => (
  <MuiTooltip {...rest} slotProps={{ ...slotProps, popper: { className: 'tooltip-popper', ...slotProps?.popper } }} />
)
