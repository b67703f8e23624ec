import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { secondTry } from '~/graphql/client/secondTryLink'
import type { GetRoomWithoutMembersQuery } from '~/graphql/gql/generated'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'

export type RoomDetails = NonNullable<GetRoomWithoutMembersQuery['getRoom']>
export type RoomFolder = NonNullable<RoomDetails['folders']>[number]

const noRoom: Partial<RoomDetails> = {}

interface RoomOptions {
  roomId: number
  fetchPolicy?: WatchQueryFetchPolicy
}

/** `data` is empty until this very room has arrived: never the room shown before. */
export const useRoom = ({ roomId, fetchPolicy = 'cache-first' }: RoomOptions) => {
  const { loading, error, data, refetch } = useQuery(GET_ROOM_WITHOUT_MEMBERS, {
    variables: { roomId },
    fetchPolicy,
    context: secondTry, // for all: who asks while another one does shares that answer
    skip: Number.isNaN(roomId), // from the address of a room that is still to be made
  })
  const room = data?.getRoom
  return { loading, error, data: room?.id === roomId ? room : noRoom, refetch }
}
