import { faUpRightAndDownLeftFromCenter } from '@fortawesome/free-solid-svg-icons/faUpRightAndDownLeftFromCenter'
import { CellButton } from './CellButton'

interface ExpandButtonProps {
  label: string
  tabIndex: 0 | -1
  onClick: () => void
}

/** Opens in a dialog what a row is about. */
export const ExpandButton = ({ label, ...button }: ExpandButtonProps) => (
  <CellButton {...button} width="2.5rem" rightIcon={faUpRightAndDownLeftFromCenter} title={label} aria-label={label} />
)
