import type { ApolloClient } from '@apollo/client'
import { SUBSCRIBE_TO_SEARCH } from '~/graphql/gql/src/search/mutation/subscribeToSearch'
import { GET_SAVED_SEARCH } from '~/graphql/gql/src/search/query/getSavedSearch'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { type ReadPolicy, useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { useKeptAsMade } from '~/graphql/polyfill/useKeptAsMade'
import { newestAnswer } from '~/graphql/polyfill/useLazyQuery'

interface SearchToSave {
  searchValue: string
  name: string
}

const findSearch = ({ searchValue }: SearchToSave) => ({
  query: GET_SAVED_SEARCH,
  variables: { input: { searchValue } },
})

/** The member's subscription to this very search; one that has ended is none. */
async function readSubscription(client: ApolloClient, search: SearchToSave, fetchPolicy: ReadPolicy) {
  const { data } = await client.query({ ...findSearch(search), fetchPolicy, context: newestAnswer })
  const saved = data?.getSavedSearch
  return saved?.subscribed ? [saved] : []
}

/** Saves a search under a name. It is done once the client knows that there is such a search now. */
export function useSubscribeToSearch() {
  const keepAsMade = useKeptAsMade()
  const createOnce = useCreateOnce(readSubscription, () => true)
  const [subscribeToSearch, { loading, error }] = useChange(async (client, search: SearchToSave) => {
    const saved = await createOnce(
      search,
      () => sendChange(client, SUBSCRIBE_TO_SEARCH, { input: search }),
      async (made, before, now) => (before.searchValue === now.searchValue ? keepAsMade(made, before, now) : undefined),
    ).catch((failure) => {
      // Who gives up reads on the search itself what has come of it.
      untilAnswered(() => readAnew(client, findSearch(search))).catch(() => {})
      throw failure
    })
    // The search is saved, whatever becomes of this.
    await readAnew(client, findSearch(search)).catch(() => {})
    return { name: saved?.name ?? search.name }
  })
  return { subscribeToSearch, loading, error }
}
