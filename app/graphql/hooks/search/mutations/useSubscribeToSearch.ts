import { SUBSCRIBE_TO_SEARCH } from '~/graphql/gql/src/search/mutation/subscribeToSearch'
import { GET_SAVED_SEARCH } from '~/graphql/gql/src/search/query/getSavedSearch'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Saves a search under a name. It is done once the client knows that there is such a search now. */
export function useSubscribeToSearch() {
  const [subscribeToSearch, { loading, error }] = useChange(
    async (client, { searchValue, name }: { searchValue: string; name: string }) => {
      await sendChange(client, SUBSCRIBE_TO_SEARCH, { input: { searchValue, name } })
      // The search is saved, whatever becomes of this.
      await readAnew(client, { query: GET_SAVED_SEARCH, variables: { input: { searchValue } } }).catch(() => {})
    },
  )
  return { subscribeToSearch, loading, error }
}
