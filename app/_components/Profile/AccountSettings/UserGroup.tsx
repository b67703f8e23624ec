/*
 * Draws one group as a button whose press sends the removal at once, without asking first. The
 * button doesn't hide itself: it goes when the parent's list no longer holds the group, and stays
 * for another try after a failure.
 */
import { faUserGroup } from '@fortawesome/free-solid-svg-icons/faUserGroup'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Button } from 'kits/buttons/buttonIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { useFailureToast } from 'kits/toasts/toastIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { useRemoveUserFromGroup } from '~/graphql/hooks/user/mutations/useRemoveUserFromGroup'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'

interface UserGroupProps {
  group: NonNullable<MemberProfile['groups']>[number]
  userId: number
}

/** One of a member's groups; a press takes the member out of it. */
export function UserGroup({ group: { id: groupId, name }, userId }: UserGroupProps) {
  const { removeUserFromGroup } = useRemoveUserFromGroup({ userId, groupId })
  // Names both sides, as in `group-5-of-2`, so the same group on another member's profile has a
  // key of its own.
  const { attempt } = useFailureToast(`group-${groupId}-of-${userId}`)
  // Goes only into the accessible name, such as `Remove Bridge`; the visible text is the bare
  // name.
  const remove = useTranslate({ id: 'remove' })
  return (
    <Button
      ref={usePassedFocus()}
      tertiary
      width="fit-content"
      aria-label={`${remove} ${name}`}
      text={name}
      leftIcon={faUserGroup}
      rightIcon={faXmark}
      onClick={() => attempt(removeUserFromGroup)}
    />
  )
}
