import { DELETE_FOLDER } from '~/graphql/gql/src/rooms/mutation/deleteFolder'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import type { FolderOfRoom } from './useFolderSubscriptionSwitch'

export function useDeleteFolder() {
  const [deleteFolder, state] = useChange((client, { roomId, folderId }: FolderOfRoom) =>
    sendChange(client, DELETE_FOLDER, { input: { roomId: Number(roomId), folderId: Number(folderId) } }),
  )
  return { deleteFolder, ...state }
}
