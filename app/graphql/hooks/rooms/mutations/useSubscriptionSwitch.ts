import type { TypedDocumentNode } from '@apollo/client'
import { useCallback } from 'react'
import { useChange } from '~/graphql/polyfill/useChange'
import { withRoomSubscription } from '../cacheUpdates/roomSubscription'

/** Shows at once; the promise fails when the server refuses, and the caller tells the member. */
export function useSubscriptionSwitch<Data>(
  document: TypedDocumentNode<Data, { roomId: number }>,
  roomId: number | string,
  isSubscribed: boolean,
) {
  const [change, state] = useChange(document)
  const run = useCallback(async () => {
    const id = Number(roomId)
    await change({ roomId: id }, withRoomSubscription(id, isSubscribed))
  }, [change, roomId, isSubscribed])
  return [run, state] as const
}
