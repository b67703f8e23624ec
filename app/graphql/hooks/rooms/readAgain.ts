import type { ApolloClient } from '@apollo/client'
import { GET_ROOM } from '~/graphql/gql/src/rooms/query/getRoom'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'

// Asked on their own: for the screens that show these records they change, but don't load. An answer to an earlier
// request wouldn't know of the change that made us ask.
const anew = { fetchPolicy: 'network-only', context: { queryDeduplication: false } } as const

/** For changes that are answered without all that they change. Never rejects: the change itself has been made. */
export async function readRoomAgain(client: ApolloClient, roomId: number) {
  const room = { query: GET_ROOM, variables: { roomId } }
  if (client.readQuery(room)) await client.query({ ...room, ...anew }).catch(() => {})
}

/** Which rooms the member owns stands in their own record. Never rejects. */
export const readMeAgain = (client: ApolloClient) => client.query({ query: GET_USER, ...anew }).catch(() => {})
