import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { UNSUBSCRIBE_FROM_ROOM } from '~/graphql/gql/src/rooms/mutation/unsubscribeFromRoom'
import { markSubscribed } from './markSubscribed'

export function useUnsubscribeFromRoom({ roomId }: { roomId: number | string }) {
  const id = Number(roomId)
  const [mutate, { loading, error }] = useMutation(UNSUBSCRIBE_FROM_ROOM, {
    variables: { roomId: id },
    optimisticResponse: { unsubscribeFromRoom: { __typename: 'Room', id, isSubscribed: false } },
    update: (cache) => markSubscribed(cache, id, false),
  })
  const unsubscribeFromRoom = useCallback(() => {
    mutate().catch(() => {}) // told by `error`; the cache takes the change back
  }, [mutate])
  return { unsubscribeFromRoom, loading, error }
}
