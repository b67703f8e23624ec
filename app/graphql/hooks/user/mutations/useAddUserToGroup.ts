import type { ApolloCache } from '@apollo/client'
import { ADD_USER_TO_GROUP } from '~/graphql/gql/src/users/mutation/addUserToGroup'
import { sendGroupChange } from '~/graphql/hooks/groups/groupChanges'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { useChange } from '~/graphql/polyfill/useChange'
import { changeGroupMembers, type GroupMember, groupsRecord } from './changeGroupMembers'

/** With the member's record, the group's list of members shows it at once. */
export function useAddUserToGroup({ userId }: { userId: number }) {
  const [addUserToGroup, state] = useChange((client, groupId: number, member?: GroupMember) => {
    const show = (cache: ApolloCache) => {
      if (!member) return
      const { id, displayName, alias, avatarSrc } = member
      changeGroupMembers(cache, { groupId, searchValue: '' }, (members) =>
        members.some((listed) => listed.id === id)
          ? members
          : [{ __typename: 'User', id, displayName, alias, avatarSrc }, ...members],
      )
    }
    return changeInTurn(client.cache, groupsRecord(userId), show, () =>
      sendGroupChange(client, ADD_USER_TO_GROUP, { input: { userId, groupId } }, show),
    )
  })
  return { addUserToGroup, ...state }
}
