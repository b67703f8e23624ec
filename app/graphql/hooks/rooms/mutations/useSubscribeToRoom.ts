import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { SUBSCRIBE_TO_ROOM } from '~/graphql/gql/src/rooms/mutation/subscribeToRoom'
import { markSubscribed } from './markSubscribed'

export function useSubscribeToRoom({ roomId }: { roomId: number | string }) {
  const id = Number(roomId)
  const [mutate, { loading, error }] = useMutation(SUBSCRIBE_TO_ROOM, {
    variables: { roomId: id },
    optimisticResponse: { subscribeToRoom: { __typename: 'Room', id, isSubscribed: true } },
    update: (cache) => markSubscribed(cache, id, true),
  })
  const subscribeToRoom = useCallback(() => {
    mutate().catch(() => {}) // told by `error`; the cache takes the change back
  }, [mutate])
  return { subscribeToRoom, loading, error }
}
