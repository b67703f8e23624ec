import { readableInk, styled, T6 } from 'kits/settings-theme/themeIndex'
import { useOpenUserProfileModal } from '~/_components/Modals/useOpenUserProfileModal'

const Name = styled('button')(({ theme }) => ({
  minWidth: 0,
  maxWidth: '100%',
  padding: 0,
  border: 0,
  background: 'none',
  color: readableInk(theme.color.primary, theme),
  cursor: 'pointer',
  '& > span': { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
  '@media (hover: hover)': { '&:hover': { textDecoration: 'underline' } },
}))

interface UserNameProps {
  user: { id: number; displayName?: string | null }
}

/** Opens the member's profile. */
export function UserName({ user: { id, displayName } }: UserNameProps) {
  const { openUserProfileModal } = useOpenUserProfileModal()
  return (
    <Name type="button" onClick={() => openUserProfileModal({ userId: id })}>
      <T6>{displayName}</T6>
    </Name>
  )
}
