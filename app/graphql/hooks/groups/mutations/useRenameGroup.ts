import { RENAME_GROUP } from '~/graphql/gql/src/groups/mutation/renameGroup'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { tellGroupChange } from '../groupChanges'

/** Changes the name alone: its members stay, whatever chooses them. */
export function useRenameGroup({ groupId }: { groupId: number }) {
  const [renameGroup, state] = useChange(async (client, { name }: { name: string }) => {
    const answer = await sendChange(client, RENAME_GROUP, { input: { groupId, name } })
    tellGroupChange()
    return answer
  })
  return { renameGroup, ...state }
}
