import { useQuery } from '@apollo/client/react'
import { GET_ROOM_VIDEO_CALL_USERS_COUNT } from '~/graphql/gql/src/rooms/query/getRoomVideoCallUsersCount'

/** How many members are in the room's call now; each call notice brings the number up to date. */
export const useRoomVideoCallUsersCount = ({ roomId }: { roomId: number }) => {
  const { data, loading, error } = useQuery(GET_ROOM_VIDEO_CALL_USERS_COUNT, { variables: { roomId } })
  return { data: data?.getRoomVideoCallUsersCount ?? 0, loading, error }
}
