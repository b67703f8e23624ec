/*
 * Shows a member of a group as a LinkItem and ties its remove button to the mutation for this user
 * and group. A read-only group passes no callback, which leaves the row without a button. The
 * search text goes along with the removal.
 */
import { UserAvatar } from 'kits/content/UserAvatar'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import type { GroupMember } from '~/graphql/hooks/user/mutations/changeGroupMembers'
import { useRemoveUserFromGroup } from '~/graphql/hooks/user/mutations/useRemoveUserFromGroup'
import { LinkItem } from '../GroupLinks/LinkItem'

interface MemberItemProps {
  groupId: number
  member: GroupMember
  /** What the list is searched for. */
  searchValue: string
  isReadOnly: boolean
}

export function MemberItem({ groupId, member, searchValue, isReadOnly }: MemberItemProps) {
  // The empty string stands in only while the setting is undefined.
  const { cdn_url: cdnUrl = '' } = useAppSettings()
  const { removeUserFromGroup, loading } = useRemoveUserFromGroup({ userId: member.id, groupId })
  return (
    <LinkItem
      cover={<UserAvatar user={member} size={40} cdnUrl={cdnUrl} />}
      name={member.displayName || member.alias}
      questionId="are_you_sure_you_want_to_delete_member_relationship"
      onRemove={isReadOnly ? undefined : () => removeUserFromGroup({ fromGroups: true, searchValue })}
      isRemoving={loading}
    />
  )
}
