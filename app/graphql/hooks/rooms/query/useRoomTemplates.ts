import { useQuery } from '@apollo/client/react'
import { GET_ROOM_TEMPLATES } from '~/graphql/gql/src/rooms/query/getRoomTemplates'

/** What a new room can start from. */
export function useRoomTemplates() {
  const { data, loading, error } = useQuery(GET_ROOM_TEMPLATES)
  return { data: data?.getRoomTemplates ?? undefined, loading, error }
}
