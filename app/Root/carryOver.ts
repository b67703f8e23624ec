import type { ApolloClient } from '@apollo/client'
import { cookiesLoggedIn } from 'kits/session-native/keyStore'
import { onReconnect } from '~/graphql/client/websocket/transports'

/**
 * Hands the data that the page shows from one client to the next, which asks for them anew once it hears news. Without
 * them frame and screen would make way for loaders, and take along what is being typed there. Once the page is drawn with
 * the new client, `prioritizeCacheValues` has to be taken back.
 */
export function carryOver(from: ApolloClient, to: ApolloClient) {
  if (!cookiesLoggedIn()) return // they belong to somebody who has just signed out
  for (const { options } of from.getObservableQueries()) {
    const { query, variables } = options
    const data = from.readQuery<object>({ query, variables })
    if (data) to.writeQuery({ query, variables, data })
  }
  // Then others load anew, too: what both ask for is asked once. A client that was replaced meanwhile shows nothing.
  const stop = onReconnect(() => {
    stop()
    for (const { options } of to.getObservableQueries()) {
      const { query, variables, context, fetchPolicy } = options
      if (fetchPolicy === 'cache-only' || fetchPolicy === 'no-cache') continue // the one asks no server, the other always
      if (variables?.input?.pageSize) continue // paged lists hear of the return too, and spare who has scrolled on
      to.query({ query, variables, context, fetchPolicy: 'network-only' }).catch(() => {}) // what was carried over holds
    }
  })
  to.prioritizeCacheValues = true // also for queries that else wait for the server
}
