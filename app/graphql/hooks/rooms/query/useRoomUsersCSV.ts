import { useCallback } from 'react'
import { GET_ROOM_USERS_CSV } from '~/graphql/gql/src/rooms/query/getRoomUsersCSV'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

const nothing: never[] = []

/** Asks for a file with the room's members; the answer is its address. */
export function useRoomUsersCSV() {
  const [run, { data, loading, error }] = useLazyQuery(GET_ROOM_USERS_CSV, { fetchPolicy: 'network-only' })
  const getRoomUsersCSV = useCallback(
    ({ roomId }: { roomId: number | string }) => run({ variables: { roomId: Number(roomId) } }),
    [run],
  )
  return { getRoomUsersCSV, loading, error, data: data?.getRoomUsersCSV ?? nothing }
}
