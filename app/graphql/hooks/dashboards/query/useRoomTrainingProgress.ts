/*
 * Reads how a room does in its training, the cached answer first, then the server's. Another
 * `roomId` makes it another query.
 */
import { useQuery } from '@apollo/client/react'
import { GET_ROOM_TRAINING_PROGRESS } from '~/graphql/gql/src/dashboards/query/getRoomTrainingProgress'

export function useRoomTrainingProgress({ roomId }: { roomId: number }) {
  const { data, loading, error, refetch } = useQuery(GET_ROOM_TRAINING_PROGRESS, {
    variables: { roomId },
    fetchPolicy: 'cache-and-network',
  })
  return { data: data?.getRoomTrainingProgress ?? undefined, loading, error, refetch }
}
