import { faUpRightAndDownLeftFromCenter } from '@fortawesome/free-solid-svg-icons/faUpRightAndDownLeftFromCenter'
import { styled } from 'kits/settings-theme/themeIndex'
import { CellButton } from './CellButton'

/** Every row has one: it stays fainter than the texts until somebody comes to its row. */
const FaintButton = styled(CellButton)(({ theme }) => ({
  '.MuiDataGrid-row:not(:hover, :focus-within) &&': { color: theme.color.neutral[400] },
}))

interface ExpandButtonProps {
  label: string
  tabIndex: 0 | -1
  onClick: () => void
}

/** Opens in a dialog what a row is about. */
export const ExpandButton = ({ label, ...button }: ExpandButtonProps) => (
  <FaintButton {...button} width="2.5rem" rightIcon={faUpRightAndDownLeftFromCenter} title={label} aria-label={label} />
)
