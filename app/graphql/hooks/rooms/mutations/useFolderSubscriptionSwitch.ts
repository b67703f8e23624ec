import type { TypedDocumentNode } from '@apollo/client'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { withFolderSubscription } from '../cacheUpdates/roomSubscription'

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
  useChange(async (client) => {
    const [roomId, folderId] = [Number(folder.roomId), Number(folder.folderId)]
    await sendChange(client, document, { folderId }, withFolderSubscription({ roomId, folderId, subscribed }))
  })
