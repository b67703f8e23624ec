import { DELETE_FOLDER } from '~/graphql/gql/src/rooms/mutation/deleteFolder'
import { readCountsAgain } from '~/graphql/hooks/notifications/readCountsAgain'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import type { FolderOfRoom } from './useFolderSubscriptionSwitch'

export function useDeleteFolder() {
  const [deleteFolder, state] = useChange(async (client, { roomId, folderId }: FolderOfRoom) => {
    await sendChange(client, DELETE_FOLDER, { input: { roomId: Number(roomId), folderId: Number(folderId) } })
    readCountsAgain() // its posts have gone with it
  })
  return { deleteFolder, ...state }
}
