/*
 * Switches the subscription to one folder, with the mutation given by the caller, and lets
 * `changeShownRoom` show it and settle what came of it.
 */
import type { TypedDocumentNode } from '@apollo/client'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { withFolderSubscription } from '../cacheUpdates/roomSubscription'
import { changeShownRoom } from './changeShownRoom'

export interface FolderOfRoom {
  roomId: number | string
  folderId: number | string
}

/** Shows at once, in the room too. */
export const useFolderSubscriptionSwitch = <Data>(
  document: TypedDocumentNode<Data, { folderId: number }>,
  folder: FolderOfRoom,
  subscribed: boolean,
) =>
  useChange((client) => {
    const [roomId, folderId] = [Number(folder.roomId), Number(folder.folderId)]
    return changeShownRoom(client, roomId, {
      show: withFolderSubscription({ roomId, folderId, subscribed }),
      send: () => sendChange(client, document, { folderId }),
      // A missing folder counts as not subscribed: switching off is then done, switching on is
      // not.
      isDone: ({ folders }) => !!folders?.find(({ id }) => id === folderId)?.subscribed === subscribed,
    })
  })
