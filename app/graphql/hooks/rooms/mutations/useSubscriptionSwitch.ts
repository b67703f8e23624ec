/*
 * Turns a room's subscription on or off for the hooks that name a mutation and a target state.
 * `changeShownRoom` gets what to show, how to send it and how to recognise success.
 */
import type { TypedDocumentNode } from '@apollo/client'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { withRoomSubscription } from '../cacheUpdates/roomSubscription'
import { changeShownRoom } from './changeShownRoom'

/** Shows at once, in the room's folders too. */
export const useSubscriptionSwitch = <Data>(
  document: TypedDocumentNode<Data, { roomId: number }>,
  roomId: number | string,
  isSubscribed: boolean,
) =>
  useChange((client) => {
    const id = Number(roomId)
    return changeShownRoom(client, id, {
      show: withRoomSubscription(id, isSubscribed),
      send: () => sendChange(client, document, { roomId: id }),
      // A missing or null `isSubscribed` counts as not subscribed.
      isDone: (room) => !!room.isSubscribed === isSubscribed,
    })
  })
