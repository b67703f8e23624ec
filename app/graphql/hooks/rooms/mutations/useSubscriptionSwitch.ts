import type { TypedDocumentNode } from '@apollo/client'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { withRoomSubscription } from '../cacheUpdates/roomSubscription'

/** Shows at once, in the room's folders too. */
export const useSubscriptionSwitch = <Data>(
  document: TypedDocumentNode<Data, { roomId: number }>,
  roomId: number | string,
  isSubscribed: boolean,
) =>
  useChange(async (client) => {
    const id = Number(roomId)
    await sendChange(client, document, { roomId: id }, withRoomSubscription(id, isSubscribed))
  })
