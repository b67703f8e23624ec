import type { ApolloClient } from '@apollo/client'
import { GET_ALL_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getAllNewsletters'
import { GET_ROOM_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getRoomNewsletters'
import { readAnew } from '~/graphql/polyfill/readAnew'

const lists: unknown[] = [GET_ALL_NEWSLETTERS, GET_ROOM_NEWSLETTERS]

/**
 * Has the lists that are shown tell of a newsletter that is new, or has other rooms. All others are read when they are
 * opened. Nobody waits for it: the change itself has been made.
 */
export function readListsAgain(client: ApolloClient) {
  for (const { options } of client.getObservableQueries('active'))
    if (lists.includes(options.query))
      readAnew(client, { query: options.query, variables: options.variables }).catch(() => {})
}
