import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { createStore, type Store } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { useEffect } from 'react'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
import type { RoomDetails } from './query/useRoom'
import { saysRoomIsGone } from './readAgain'

/** By the id of a room that the member deletes or leaves: how far that is. */
type GivenUp = Record<number, 'asked' | 'done' | undefined>
const held = new WeakMap<ApolloClient, Store<GivenUp>>()

function givenUpBy(client: ApolloClient) {
  const rooms = held.get(client) ?? createStore<GivenUp>({})
  held.set(client, rooms)
  return rooms
}

/** Nothing where it is gone, or closed to the member. */
async function readRoom(client: ApolloClient, roomId: number) {
  try {
    const { data } = await readAnew(client, { query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId } })
    return data?.getRoom ?? undefined
  } catch (failure) {
    if (saysRoomIsGone(failure)) return undefined
    throw failure
  }
}

interface GivingUp {
  roomId: number
  change: 'deletion' | 'leaving'
  /** Resolves with whether the server has done it. */
  send: () => Promise<boolean>
  /** Where the answer got lost, what the server has of the room tells the same. */
  isDone: (room?: RoomDetails) => boolean
}

/** Deletes or leaves a room, and resolves with whether that is done. Its screen knows of it by `useIsGivenUp`. */
export async function giveUpRoom(client: ApolloClient, { roomId, change, send, isDone }: GivingUp) {
  const rooms = givenUpBy(client)
  const hasArrived = async () => isDone(await readRoom(client, roomId))
  let hasAgreed = true
  const ask = async () => {
    hasAgreed = await send()
  }
  rooms.set({ [roomId]: 'asked' })
  try {
    await changeOnce(client, `${change} of room ${roomId}`, ask, hasArrived)
  } catch (failure) {
    hasAgreed = false
    throw failure
  } finally {
    rooms.set({ [roomId]: hasAgreed ? 'done' : undefined })
  }
  return hasAgreed
}

/**
 * Whether the member is deleting or leaving the room, or has done so and is about to be led home: that it is gone is no news
 * to them. Who opens it again later reads why it doesn't show.
 */
export function useIsGivenUp(roomId: number) {
  const rooms = givenUpBy(useApolloClient())
  useEffect(() => {
    if (rooms.get()[roomId] === 'done') rooms.set({ [roomId]: undefined })
  }, [rooms, roomId])
  return useStore(rooms, (all) => !!all[roomId])
}
