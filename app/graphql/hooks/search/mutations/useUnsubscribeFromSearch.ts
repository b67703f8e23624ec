/*
 * Ends a saved search's subscription by its id through the shared change helper, and passes on its
 * loading and error state beside the action.
 */
import { UNSUBSCRIBE_FROM_SEARCH } from '~/graphql/gql/src/search/mutation/unsubscribeFromSearch'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useUnsubscribeFromSearch() {
  const [unsubscribeFromSearch, { loading, error }] = useChange((client, { id }: { id: string }) =>
    sendChange(client, UNSUBSCRIBE_FROM_SEARCH, { input: { id } }),
  )
  return { unsubscribeFromSearch, loading, error }
}
