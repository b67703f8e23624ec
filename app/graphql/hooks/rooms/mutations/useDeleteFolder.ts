import { useCallback } from 'react'
import { DELETE_FOLDER } from '~/graphql/gql/src/rooms/mutation/deleteFolder'
import { useChange } from '~/graphql/polyfill/useChange'

interface FolderOfRoom {
  roomId: number | string
  folderId: number | string
}

export function useDeleteFolder() {
  const [remove, state] = useChange(DELETE_FOLDER)
  const deleteFolder = useCallback(
    ({ roomId, folderId }: FolderOfRoom) => remove({ input: { roomId: Number(roomId), folderId: Number(folderId) } }),
    [remove],
  )
  return { deleteFolder, ...state }
}
