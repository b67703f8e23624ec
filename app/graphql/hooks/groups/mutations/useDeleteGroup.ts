import { DELETE_GROUP } from '~/graphql/gql/src/groups/mutation/deleteGroup'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { tellGroupChange } from '../groupChanges'

export function useDeleteGroup({ groupId }: { groupId: number }) {
  const [deleteGroup, state] = useChange(async (client) => {
    const answer = await sendChange(client, DELETE_GROUP, { groupId })
    tellGroupChange()
    return answer
  })
  return { deleteGroup, ...state }
}
