import type { ApolloClient } from '@apollo/client'
import { isRefusal } from './failurePhrase'

/**
 * For when the line is back: asks once more for what the page shows as failed, so that nobody has to press "Try again".
 * Reads that somebody has to start, such as reports by mail, stay.
 */
export function readLostAgain(client: ApolloClient) {
  for (const query of client.getObservableQueries('active')) {
    const { error } = query.getCurrentResult()
    if (!error || isRefusal(error) || query.options.context?.isForHandler) continue
    void query.refetch().catch(() => {}) // shows where it is read
  }
}
