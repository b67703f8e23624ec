import { DELETE_GROUP } from '~/graphql/gql/src/groups/mutation/deleteGroup'
import { useChange } from '~/graphql/polyfill/useChange'
import { dropGroup } from '../cachedGroups'
import { sendGroupChange } from '../groupChanges'

export function useDeleteGroup({ groupId }: { groupId: number }) {
  const [deleteGroup, state] = useChange(async (client) => {
    const answer = await sendGroupChange(client, DELETE_GROUP, { groupId })
    dropGroup(client.cache, groupId)
    return answer
  })
  return { deleteGroup, ...state }
}
