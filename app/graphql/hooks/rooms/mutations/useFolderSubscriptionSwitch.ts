import type { TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { withFolderSubscription } from '../cacheUpdates/roomSubscription'
import { changeShownRoom } from './changeShownRoom'

export interface FolderOfRoom {
  roomId: number | string
  folderId: number | string
}

/** Shows at once, in the room too. It no longer counts as loading once its answer has got lost. */
export function useFolderSubscriptionSwitch<Data>(
  document: TypedDocumentNode<Data, { folderId: number }>,
  folder: FolderOfRoom,
  subscribed: boolean,
) {
  const client = useApolloClient()
  const [roomId, folderId] = [Number(folder.roomId), Number(folder.folderId)]
  const [send, state] = useChange(() => sendChange(client, document, { folderId }))
  const change = () =>
    changeShownRoom(client, roomId, {
      show: withFolderSubscription({ roomId, folderId, subscribed }),
      send,
      isDone: ({ folders }) => !!folders?.find(({ id }) => id === folderId)?.subscribed === subscribed,
    })
  return [change, state] as const
}
