/*
 * Reads the member's rooms for a given visibility, by default `all`, and defines the visibility
 * values that `useAllRooms` shares.
 */
import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { GET_ROOMS } from '~/graphql/gql/src/rooms/query/getRooms'
import { enumeration } from '~/types/enumeration'

export const RoomsQueryVisibility = enumeration('all', 'publicPrivate')
export type RoomsQueryVisibility = keyof typeof RoomsQueryVisibility

/**
 * A constant empty list keeps `data` the same object between renders until rooms have come.
 */
const none: never[] = []

/** The member's own rooms. */
export function useRooms(
  visibility: RoomsQueryVisibility = RoomsQueryVisibility.all,
  fetchPolicy?: WatchQueryFetchPolicy,
) {
  const { loading, error, data, refetch } = useQuery(GET_ROOMS, { variables: { visibility }, fetchPolicy })
  return { loading, error, data: data?.getRooms ?? none, refetch }
}
