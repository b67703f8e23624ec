import type { ApolloCache, ApolloClient } from '@apollo/client'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { findShown } from '~/graphql/polyfill/findArrived'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { shownWhile } from '~/graphql/polyfill/useChange'
import type { RoomDetails } from '../query/useRoom'

interface ShownChange {
  show: (cache: ApolloCache) => void
  /** Rejects where the server refuses. */
  send: () => Promise<unknown>
  /** Whether a room looks as this change makes it. */
  isDone: (room: RoomDetails) => boolean
}

/**
 * Changes what the member is in a room. It shows until it is clear what has come of it, however long the line is down, and
 * later changes of the same room wait for that: the last one is to hold. Resolves with whether the member is to hear of it: not
 * of what a later change has taken back, nor after signing out.
 */
export function changeShownRoom(client: ApolloClient, roomId: number, { show, send, isDone }: ShownChange) {
  const question = { query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId } }
  const change = async () => {
    try {
      await send()
      show(client.cache) // the answer tells only a part of it
    } catch (failure) {
      if (!(await findShown(client, question, failure, isDone))) throw failure
    }
    const shown = client.cache.readQuery({ ...question, optimistic: true })?.getRoom
    return !shown || isDone(shown)
  }
  return shownWhile(client.cache, show, () => inTurn(`changes of room ${roomId}`, change))
}
