import { useQuery } from '@apollo/client/react'
import { useEffect } from 'react'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { GET_ROOM_VIDEO_CALL_USERS_COUNT } from '~/graphql/gql/src/rooms/query/getRoomVideoCallUsersCount'

/**
 * How many members are in the room's call now; each call notice brings the number up to date. It is also asked for whenever
 * it comes into view and after an outage: of calls that break off there is no notice.
 */
export const useRoomVideoCallUsersCount = ({ roomId }: { roomId: number }) => {
  const { data, loading, error, refetch } = useQuery(GET_ROOM_VIDEO_CALL_USERS_COUNT, {
    variables: { roomId },
    fetchPolicy: 'cache-and-network',
  })
  useEffect(() => onReconnect(() => void refetch().catch(() => {})), [refetch])
  return { data: data?.getRoomVideoCallUsersCount ?? 0, loading, error }
}
