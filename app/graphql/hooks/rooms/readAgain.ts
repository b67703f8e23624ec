import type { ApolloClient } from '@apollo/client'
import { GET_ROOM } from '~/graphql/gql/src/rooms/query/getRoom'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'

// For changes that are answered without all that they change. These never reject: the change itself has been made.

// Asked beside the screens' own queries: what they show changes, but doesn't load. An answer to an earlier request
// wouldn't know of the change yet.
const anew = { fetchPolicy: 'network-only', context: { queryDeduplication: false } } as const

/** What the member can do in a room changes with what they are in it. */
export async function readRoomAgain(client: ApolloClient, roomId: number) {
  const room = { query: GET_ROOM, variables: { roomId } }
  if (client.readQuery(room)) await client.query({ ...room, ...anew }).catch(() => {})
}

/** The member's own record names the rooms that they own, and those in their home feed. */
export const readMeAgain = (client: ApolloClient) => client.query({ query: GET_USER, ...anew }).catch(() => {})
