import type { ApolloClient } from '@apollo/client'
import { isRefusal } from './failurePhrase'

/** In ms. A device that wakes up says that it is online before it is. */
const SECOND_TRY = 3000

/** Asks once more for what the page shows as failed. Reads that somebody has to start, such as reports by mail, stay. */
function askAgain(client: ApolloClient) {
  for (const query of client.getObservableQueries('active')) {
    const { error } = query.getCurrentResult()
    if (!error || isRefusal(error) || query.options.context?.isServersWord) continue
    void query.refetch().catch(() => {}) // shows where it is read
  }
}

/** For when the line is back: nobody has to load the page anew, or to press "Try again". */
export function readLostAgain(client: ApolloClient) {
  askAgain(client)
  setTimeout(askAgain, SECOND_TRY, client)
}
