/*
 * Shows one holder of a badge with a button that takes the badge back. The row keeps the progress
 * and the error of its own removal, so several can run side by side. It doesn't take itself off
 * the list: that is left to `onRemove`.
 */
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { RemoveButton } from '~/_components/Buttons/RemoveButton'
import { type AvatarUser, ProfileIcon } from '~/_components/User'
import { useRemoveBadgeFromUser } from '~/graphql/hooks/badges'

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', padding: '0.25rem 0' })
/**
 * Without `minWidth: 0` a flex item won't shrink below its longest word, and a long name would
 * push the button out.
 */
const Name = styled(T6)({ flex: 1, minWidth: 0, overflowWrap: 'anywhere' })

interface BadgeUserProps {
  user: AvatarUser & { id: number }
  badgeId: number
  /** Gets the member's id once the badge has been taken back. */
  onRemove: (userId: number) => void
}

export function BadgeUser({ user, badgeId, onRemove }: BadgeUserProps) {
  const { removeBadgeFromUser } = useRemoveBadgeFromUser({ badgeId, userId: user.id })
  // `onRemove` is called after a success; a failure keeps the row, with the error below it.
  const { run, running, error } = useAction({ failure: 'here', close: () => onRemove(user.id) })
  return (
    <li ref={usePassedFocus<HTMLLIElement>()}>
      <Row>
        <ProfileIcon user={user} size={32} />
        <Name>{user.displayName}</Name>
        <RemoveButton name={user.displayName} isRemoving={running} onClick={() => run(removeBadgeFromUser)} />
      </Row>
      {error && <ErrorMessageBox>{error}</ErrorMessageBox>}
    </li>
  )
}
