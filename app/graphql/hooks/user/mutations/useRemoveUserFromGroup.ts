import type { ApolloCache, Reference } from '@apollo/client'
import { REMOVE_USER_FROM_GROUP } from '~/graphql/gql/src/users/mutation/removeUserFromGroup'
import { sendGroupChange } from '~/graphql/hooks/groups/groupChanges'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { useChange } from '~/graphql/polyfill/useChange'
import { changeGroupMembers, groupsRecord } from './changeGroupMembers'

interface Origin {
  /** Asked for in the group's list of members, which follows the answer, as does the whole list. */
  fromGroups?: boolean
  /** What that list is searched for. */
  searchValue?: string
}

/** The group goes from the member's groups at once, and comes back when the server refuses. */
export function useRemoveUserFromGroup({ userId, groupId }: { userId: number; groupId: number }) {
  const [removeUserFromGroup, state] = useChange((client, { fromGroups = false, searchValue = '' }: Origin = {}) => {
    const show = (cache: ApolloCache) =>
      cache.modify({
        id: cache.identify({ __typename: 'User', id: userId }),
        fields: {
          groups: (groups: readonly Reference[] | null, { readField }) =>
            groups?.filter((group) => readField('id', group) !== groupId),
        },
      })
    const leaveLists = (cache: ApolloCache) => {
      for (const text of fromGroups ? new Set(['', searchValue]) : [])
        changeGroupMembers(cache, { groupId, searchValue: text }, (members) =>
          members.filter(({ id }) => id !== userId),
        )
    }
    return changeInTurn(client.cache, groupsRecord(userId), show, () =>
      sendGroupChange(
        client,
        REMOVE_USER_FROM_GROUP,
        { input: { userId, groupId } },
        { store: leaveLists, linksOf: groupId },
      ),
    )
  })
  return { removeUserFromGroup, ...state }
}
