import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import type { GetRoomQuery } from '~/graphql/gql/generated'
import { GET_ROOM } from '~/graphql/gql/src/rooms/query/getRoom'

export type RoomDetails = NonNullable<GetRoomQuery['getRoom']>
export type RoomFolder = NonNullable<RoomDetails['folders']>[number]

const noRoom: Partial<RoomDetails> = {}

interface RoomOptions {
  roomId: number
  fetchPolicy?: WatchQueryFetchPolicy
}

/** `data` is empty until this very room has arrived: never the room shown before. */
export const useRoom = ({ roomId, fetchPolicy = 'cache-first' }: RoomOptions) => {
  const { loading, error, data, refetch } = useQuery(GET_ROOM, {
    variables: { roomId },
    fetchPolicy,
    skip: Number.isNaN(roomId), // from the address of a room that is still to be made
  })
  const room = data?.getRoom
  return { loading, error, data: room?.id === roomId ? room : noRoom, refetch }
}
