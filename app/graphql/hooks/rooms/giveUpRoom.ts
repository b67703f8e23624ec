import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { createStore } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { ofStay } from 'kits/session-native/stay'
import { outcomeOf } from 'kits/toasts/retraction'
import { useEffect } from 'react'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
import type { RoomDetails } from './query/useRoom'
import { forgetRoom, saysRoomIsGone } from './readAgain'

/** By the id of a room: the member has asked to delete or leave it, or is on their way home from it. */
type GivenUp = Record<number, 'asked' | 'left' | undefined>
const givenUpRooms = ofStay(() => createStore<GivenUp>({}))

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

export interface RoomToGiveUp {
  roomId: number | string
  /**
   * Leads the member home once it is done, be it long after a lost answer, and returns whether they go. Who stays in the room
   * reads what has become of it, as all others do.
   */
  leaveScreen?: () => boolean
}

interface GivingUp {
  roomId: number
  change: 'deletion' | 'leaving'
  /** Rejects where the server refuses. */
  send: () => Promise<unknown>
  /** Where the answer got lost, what the server has of the room tells the same. */
  isDone: (room?: RoomDetails) => boolean
  /** Shows it, and returns whether the member goes home. */
  onDone: () => boolean
}

/** Deletes or leaves a room. Its screen knows of it by `useIsGivenUp`. */
export async function giveUpRoom(client: ApolloClient, { roomId, change, send, isDone, onDone }: GivingUp) {
  const rooms = givenUpRooms()
  const finish = (hasArrived: boolean) => {
    if (rooms.get()[roomId] === 'left') return // by another try
    rooms.set({ [roomId]: hasArrived && onDone() ? 'left' : undefined })
  }
  rooms.set({ [roomId]: 'asked' })
  try {
    await changeOnce(client, `${change} of room ${roomId}`, send, async () => isDone(await readRoom(client, roomId)))
  } catch (failure) {
    void Promise.resolve(outcomeOf(failure) ?? false).then(finish)
    throw failure
  }
  finish(true)
}

/** Whether the member is deleting or leaving the room, or on their way home from it: that it is gone is no news to them. */
export function useIsGivenUp(roomId: number) {
  const client = useApolloClient()
  const rooms = givenUpRooms()
  useEffect(
    () => () => {
      if (rooms.get()[roomId] !== 'left') return
      rooms.set({ [roomId]: undefined })
      forgetRoom(client, roomId)
    },
    [client, rooms, roomId],
  )
  return useStore(rooms, (all) => !!all[roomId])
}
