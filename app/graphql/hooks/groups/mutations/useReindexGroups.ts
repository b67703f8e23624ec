import { REINDEX_GROUPS } from '~/graphql/gql/src/groups/mutation/reindexGroups'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useReindexGroups() {
  const [reindexGroups, state] = useChange((client) => sendChange(client, REINDEX_GROUPS, {}))
  return { reindexGroups, ...state }
}
