/*
 * Loads the room templates and turns a null answer into `undefined`, so that callers have one
 * empty value to check for.
 */
import { useQuery } from '@apollo/client/react'
import type { GetRoomTemplatesQuery } from '~/graphql/gql/generated'
import { GET_ROOM_TEMPLATES } from '~/graphql/gql/src/rooms/query/getRoomTemplates'

export type RoomTemplate = NonNullable<GetRoomTemplatesQuery['getRoomTemplates']>[number]

/** What a new room can start from. */
export function useRoomTemplates() {
  const { data, loading, error, refetch } = useQuery(GET_ROOM_TEMPLATES)
  return { data: data?.getRoomTemplates ?? undefined, loading, error, refetch }
}
