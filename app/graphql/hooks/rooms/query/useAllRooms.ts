import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useEffect } from 'react'
import { GET_ALL_ROOMS } from '~/graphql/gql/src/rooms/query/getAllRooms'
import { RoomsQueryVisibility } from './useRooms'

export { RoomsQueryVisibility }

const none: never[] = []

/** The rooms of the whole tenant. */
export function useAllRooms(
  visibility: RoomsQueryVisibility = RoomsQueryVisibility.publicPrivate,
  fetchPolicy?: WatchQueryFetchPolicy,
) {
  const { loading, error, data, refetch, client } = useQuery(GET_ALL_ROOMS, { variables: { visibility }, fetchPolicy })
  // A change that shows at once is compared with what is stored. The first time all rooms are read for that, and the
  // press would wait for hundreds: so it is done ahead.
  useEffect(() => {
    if (data) client.readQuery({ query: GET_ALL_ROOMS, variables: { visibility } })
  }, [data, client, visibility])
  const rooms = data?.getAllRooms
  return { loading, error, data: rooms ?? none, isHeld: !!rooms, refetch }
}
