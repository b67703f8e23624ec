import type { ApolloCache } from '@apollo/client'
import { ADD_USER_TO_GROUP } from '~/graphql/gql/src/users/mutation/addUserToGroup'
import { sendGroupChange } from '~/graphql/hooks/groups/groupChanges'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { useChange } from '~/graphql/polyfill/useChange'
import { changeGroupMembers, type GroupMember, groupsRecord } from './changeGroupMembers'

const nothingElse = () => {}

/** With the member's record, the group's list of members shows it at once, until the server refuses. */
export function useAddUserToGroup({ userId }: { userId: number }) {
  const [addUserToGroup, state] = useChange(async (client, groupId: number, member?: GroupMember) => {
    let isShown = false
    // Stored itself: laid over the list, it would hide the pages that come meanwhile.
    const store = (cache: ApolloCache) => {
      if (!member) return
      const { id, displayName, alias, avatarSrc } = member
      changeGroupMembers(cache, { groupId, searchValue: '' }, (members) => {
        if (members.some((listed) => listed.id === id)) return members
        isShown = true
        return [{ __typename: 'User', id, displayName, alias, avatarSrc }, ...members]
      })
    }
    store(client.cache)
    try {
      return await changeInTurn(client.cache, groupsRecord(userId), nothingElse, () =>
        sendGroupChange(client, ADD_USER_TO_GROUP, { input: { userId, groupId } }, { store, linksOf: groupId }),
      )
    } catch (failure) {
      if (isShown)
        changeGroupMembers(client.cache, { groupId, searchValue: '' }, (members) =>
          members.filter(({ id }) => id !== userId),
        )
      throw failure
    }
  })
  return { addUserToGroup, ...state }
}
