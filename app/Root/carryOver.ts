import type { ApolloClient } from '@apollo/client'
import { cookiesLoggedIn } from 'kits/session-native/keyStore'

/**
 * Hands the data that the page shows from one client to the next, which asks for them anew. Without them frame and screen
 * would make way for loaders, and take along what is being typed there. Once the page is drawn with the new client,
 * `prioritizeCacheValues` has to be taken back.
 */
export function carryOver(from: ApolloClient, to: ApolloClient) {
  if (!cookiesLoggedIn()) return // they belong to somebody who has just signed out
  for (const { options } of from.getObservableQueries()) {
    const { query, variables } = options
    const data = from.readQuery<object>({ query, variables })
    if (!data) continue
    to.writeQuery({ query, variables, data })
    to.query({ query, variables, fetchPolicy: 'network-only' }).catch(() => {}) // what was carried over holds
  }
  to.prioritizeCacheValues = true // also for queries that else wait for the server
}
