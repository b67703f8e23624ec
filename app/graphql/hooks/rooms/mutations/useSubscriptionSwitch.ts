import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { withRoomSubscription } from '../cacheUpdates/roomSubscription'
import { changeShownRoom } from './changeShownRoom'

/** Shows at once, in the room's folders too. It no longer counts as loading once its answer has got lost. */
export function useSubscriptionSwitch<Data>(
  document: TypedDocumentNode<Data, { roomId: number }>,
  roomId: number | string,
  isSubscribed: boolean,
) {
  const client = useApolloClient()
  const id = Number(roomId)
  const [send, state] = useChange(() => sendChange(client, document, { roomId: id }))
  const change = () =>
    changeShownRoom(client, id, {
      show: withRoomSubscription(id, isSubscribed),
      send,
      isDone: (room) => !!room.isSubscribed === isSubscribed,
    })
  return [change, state] as const
}
