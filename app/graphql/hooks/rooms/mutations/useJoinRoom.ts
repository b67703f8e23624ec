import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { JOIN_ROOM } from '~/graphql/gql/src/rooms/mutation/joinRoom'

/** Shows the room as joined at once. The server may refuse: then the promise fails, and the caller tells the member. */
export function useJoinRoom({ roomId }: { roomId: number | string }) {
  const [mutate, { loading, error }] = useMutation(JOIN_ROOM)
  const joinRoom = useCallback(() => {
    const id = Number(roomId)
    return mutate({
      variables: { roomId: id },
      optimisticResponse: { joinRoom: { __typename: 'Room', id, isMember: true } },
    })
  }, [mutate, roomId])
  return { joinRoom, loading, error }
}
