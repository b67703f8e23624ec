import { DELETE_FOLDER } from '~/graphql/gql/src/rooms/mutation/deleteFolder'
import { readCountsAgain } from '~/graphql/hooks/notifications/readCountsAgain'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import type { FolderOfRoom } from './useFolderSubscriptionSwitch'

export function useDeleteFolder() {
  const [deleteFolder, state] = useChange((client, { roomId, folderId }: FolderOfRoom) =>
    // the posts in it go, too; a lost answer may have deleted them all the same
    sendChange(client, DELETE_FOLDER, { input: { roomId: Number(roomId), folderId: Number(folderId) } }).finally(
      readCountsAgain,
    ),
  )
  return { deleteFolder, ...state }
}
