import { CombinedGraphQLErrors } from '@apollo/client'
import { DELETE_GROUP } from '~/graphql/gql/src/groups/mutation/deleteGroup'
import { useChange } from '~/graphql/polyfill/useChange'
import { dropGroup } from '../cachedGroups'
import { sendGroupChange, tellGroupChange } from '../groupChanges'

export function useDeleteGroup({ groupId }: { groupId: number }) {
  const [deleteGroup, state] = useChange(async (client) => {
    try {
      return await sendGroupChange(client, DELETE_GROUP, { groupId }, { store: (cache) => dropGroup(cache, groupId) })
    } catch (failure) {
      if (CombinedGraphQLErrors.is(failure)) tellGroupChange() // somebody else may have deleted it already
      throw failure
    }
  })
  return { deleteGroup, ...state }
}
