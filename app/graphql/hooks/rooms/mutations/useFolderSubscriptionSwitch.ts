import type { TypedDocumentNode } from '@apollo/client'
import { useCallback } from 'react'
import { useChange } from '~/graphql/polyfill/useChange'
import { withFolderSubscription } from '../cacheUpdates/roomSubscription'

export interface FolderOfRoom {
  roomId: number | string
  folderId: number | string
}

/** Shows at once, in the room too; the promise fails when the server refuses, and the caller tells the member. */
export function useFolderSubscriptionSwitch<Data>(
  document: TypedDocumentNode<Data, { folderId: number }>,
  { roomId, folderId }: FolderOfRoom,
  subscribed: boolean,
) {
  const [change, state] = useChange(document)
  const run = useCallback(async () => {
    const id = Number(folderId)
    await change({ folderId: id }, withFolderSubscription({ roomId: Number(roomId), folderId: id, subscribed }))
  }, [change, roomId, folderId, subscribed])
  return [run, state] as const
}
