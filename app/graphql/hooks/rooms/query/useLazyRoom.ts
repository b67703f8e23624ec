import { useCallback } from 'react'
import { GET_ROOM } from '~/graphql/gql/src/rooms/query/getRoom'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Reads a room on demand; `data` is the one that came last. */
export function useLazyRoom({ fetchPolicy }: { fetchPolicy?: 'network-only' } = {}) {
  const [run, { data, loading, error }] = useLazyQuery(GET_ROOM, { fetchPolicy })
  const getRoom = useCallback(
    ({ roomId }: { roomId: number | string }) => run({ variables: { roomId: Number(roomId) } }),
    [run],
  )
  return { getRoom, loading, error, data: data?.getRoom ?? undefined }
}
