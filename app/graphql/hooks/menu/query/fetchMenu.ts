import type { ApolloClient } from '@apollo/client'
import { isEqual } from 'es-toolkit/predicate'
import { GET_MY_MENU } from '~/graphql/gql/src/menu'
import { inTurn } from '../inTurn'

/** Asks the server for the menu and puts it in the cache, unless the answer is older than what the cache holds. */
export async function fetchMenu(client: ApolloClient): Promise<void> {
  const isSignedIn = await inTurn('favorites', async () => true) // the server tells of a star before it answers to it
  if (!isSignedIn) return
  const readHeld = () => client.readQuery({ query: GET_MY_MENU })
  const before = readHeld()
  const { data } = await client.query({ query: GET_MY_MENU, fetchPolicy: 'no-cache' })
  // A star that was taken while this answer was on its way would go out again for a moment.
  if (!isEqual(before, readHeld())) return fetchMenu(client)
  if (data) client.writeQuery({ query: GET_MY_MENU, data })
}
