/*
 * Asks the server to reindex the groups, without variables; the group lists aren't told of it.
 */
import { REINDEX_GROUPS } from '~/graphql/gql/src/groups/mutation/reindexGroups'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useReindexGroups() {
  const [reindexGroups, state] = useChange((client) => sendChange(client, anyAnswer(REINDEX_GROUPS), {}))
  return { reindexGroups, ...state }
}
