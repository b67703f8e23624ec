/*
 * Draws a name that opens the profile of its user when pressed. Border, padding and background are
 * taken off so that it reads as text, while focus and the keyboard still work as for any native
 * button.
 */
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useOpenUserProfileModal } from '~/_components/Modals/useOpenUserProfileModal'

const Name = styled('button')({
  display: 'block',
  maxWidth: '100%',
  padding: 0,
  border: 0,
  background: 'none',
  color: 'inherit',
  textAlign: 'start',
  overflowWrap: 'anywhere',
  cursor: 'pointer',
  '@media (hover: hover)': { '&:hover': { textDecoration: 'underline' } },
})

interface UserDisplayNameProps {
  /**
   * The id alone decides whose profile opens; a missing name leaves the button without text.
   */
  user: { id: number; displayName?: string | null }
}

/** A member's name, which opens their profile. */
export function UserDisplayName({ user: { id, displayName } }: UserDisplayNameProps) {
  const { openUserProfileModal } = useOpenUserProfileModal()
  return (
    <Name type="button" onClick={() => openUserProfileModal({ userId: id })}>
      <T6>{displayName}</T6>
    </Name>
  )
}
