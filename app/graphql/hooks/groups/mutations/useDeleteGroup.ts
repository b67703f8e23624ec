import { DELETE_GROUP } from '~/graphql/gql/src/groups/mutation/deleteGroup'
import { useChange } from '~/graphql/polyfill/useChange'
import { dropGroup } from '../cachedGroups'
import { sendGroupChange } from '../groupChanges'

export function useDeleteGroup({ groupId }: { groupId: number }) {
  const [deleteGroup, state] = useChange((client) =>
    sendGroupChange(client, DELETE_GROUP, { groupId }, { store: (cache) => dropGroup(cache, groupId) }),
  )
  return { deleteGroup, ...state }
}
