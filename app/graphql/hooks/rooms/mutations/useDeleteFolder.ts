/*
 * Deletes a folder of a room through `deleteOnce`, which gets a way to send the deletion, a way to
 * look the folder up and a step for when it is gone. The lookup reads the room anew and searches
 * its folders.
 */
import { createServerFailure } from '~/graphql/client/failurePhrase'
import { DELETE_FOLDER } from '~/graphql/gql/src/rooms/mutation/deleteFolder'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { readCountsAgain } from '~/graphql/hooks/notifications/readCountsAgain'
import { deleteOnce } from '~/graphql/polyfill/deleteOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import type { FolderOfRoom } from './useFolderSubscriptionSwitch'

interface FolderToDelete extends FolderOfRoom {
  /** Runs once it is gone, be it long after a lost answer. */
  onGone?: () => void
}

export function useDeleteFolder() {
  const [deleteFolder, state] = useChange((client, { onGone, ...folder }: FolderToDelete) => {
    // Both ids may come as strings. `find` compares with `===`, so a folderId of '7' would match
    // no folder with id 7, and the folder would pass for gone.
    const [roomId, folderId] = [Number(folder.roomId), Number(folder.folderId)]
    return deleteOnce(client, `folder ${folderId}`, {
      send: () => sendChange(client, DELETE_FOLDER, { input: { roomId, folderId } }),
      async find() {
        const { data } = await readAnew(client, { query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId } })
        // Without a room there is no telling about its folder. Going on would give undefined, just
        // as for a folder that is gone.
        if (!data?.getRoom) throw createServerFailure()
        return data.getRoom.folders?.find(({ id }) => id === folderId)
      },
      onGone() {
        readCountsAgain() // its posts go, too
        onGone?.()
      },
    })
  })
  return { deleteFolder, ...state }
}
