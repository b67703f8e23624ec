import { useCallback } from 'react'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Reads a room on demand; `data` is the one that came last. */
export function useLazyRoom() {
  const [run, { data, loading, error }] = useLazyQuery(GET_ROOM_WITHOUT_MEMBERS)
  const getRoom = useCallback(
    ({ roomId }: { roomId: number | string }) => run({ variables: { roomId: Number(roomId) } }),
    [run],
  )
  return { getRoom, loading, error, data: data?.getRoom ?? undefined }
}
