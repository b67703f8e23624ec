import { DescriptionTooltip } from 'kits/content/DescriptionTooltip'
import type { IconDefinition } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { StyledIcon, StyledSelectedIconContainer, StyleEditIconContainer } from '../HeaderNav/styledComponents'

/** Width and height in rem. */
export const ADMIN_BUTTON_SIZE = 2.5

/** The class of squares that show only while the row is used. */
export const QUIET = 'quiet'

// It stays while the square in it changes, and keeps the focus.
const StyledButton = styled('button')({
  display: 'flex',
  padding: 0,
  border: 0,
  borderRadius: '0.375rem',
  background: 'none',
  color: 'inherit',
  cursor: 'pointer',
  // The ring lies within the square: what is around it may have any colour.
  '&:focus-visible': { outline: 'none' },
  '&:focus-visible .icon': { borderRadius: 'inherit', outline: '2px solid currentColor', outlineOffset: -3 },
})

interface AdminButtonProps {
  icon: IconDefinition
  label: string
  description?: string
  isSelected?: boolean
  /** The label names what is switched on; otherwise it tells what a click does. */
  isSwitch?: boolean
  onClick: () => void
}

export function AdminButton({
  icon,
  label,
  description,
  isSelected = false,
  isSwitch = false,
  onClick,
}: AdminButtonProps) {
  const Square = isSelected ? StyledSelectedIconContainer : StyleEditIconContainer
  return (
    <DescriptionTooltip title={label} description={description}>
      <StyledButton type="button" aria-label={label} aria-pressed={isSwitch ? isSelected : undefined} onClick={onClick}>
        <Square as="span" className={isSelected ? undefined : QUIET}>
          <StyledIcon icon={icon} size={ADMIN_BUTTON_SIZE} />
        </Square>
      </StyledButton>
    </DescriptionTooltip>
  )
}
