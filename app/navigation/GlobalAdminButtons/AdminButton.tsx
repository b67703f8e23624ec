import type { IconDefinition } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { StyledIcon, StyledSelectedIconContainer, StyleEditIconContainer } from '../HeaderNav/styledComponents'

// It stays while the square in it changes, and keeps the focus.
const StyledButton = styled('button')({
  display: 'flex',
  padding: 0,
  border: 0,
  borderRadius: '0.375rem',
  background: 'none',
  cursor: 'pointer',
})

interface AdminButtonProps {
  icon: IconDefinition
  label: string
  isSelected?: boolean
  /** The label names what is switched on; otherwise it tells what a click does. */
  isSwitch?: boolean
  onClick: () => void
}

export function AdminButton({ icon, label, isSelected = false, isSwitch = false, onClick }: AdminButtonProps) {
  const Square = isSelected ? StyledSelectedIconContainer : StyleEditIconContainer
  return (
    <StyledButton type="button" aria-label={label} aria-pressed={isSwitch ? isSelected : undefined} onClick={onClick}>
      <Square as="span">
        <StyledIcon icon={icon} size={1.75} />
      </Square>
    </StyledButton>
  )
}
