import { useQuery } from '@apollo/client/react'
import { GET_ALL_ROOMS } from '~/graphql/gql/src/rooms/query/getAllRooms'
import { RoomsQueryVisibility } from './useRooms'

export { RoomsQueryVisibility }

const none: never[] = []

/** The rooms of the whole tenant. */
export function useAllRooms(visibility: RoomsQueryVisibility = RoomsQueryVisibility.publicPrivate) {
  const { loading, error, data } = useQuery(GET_ALL_ROOMS, { variables: { visibility } })
  return { loading, error, data: data?.getAllRooms ?? none }
}
