import { RENAME_GROUP } from '~/graphql/gql/src/groups/mutation/renameGroup'
import { useChange } from '~/graphql/polyfill/useChange'
import { sendGroupChange } from '../groupChanges'

/** Changes the name alone: its members stay, whatever chooses them. */
export function useRenameGroup({ groupId }: { groupId: number }) {
  const [renameGroup, state] = useChange((client, { name }: { name: string }) =>
    sendGroupChange(client, RENAME_GROUP, { input: { groupId, name } }),
  )
  return { renameGroup, ...state }
}
