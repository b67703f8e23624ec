/*
 * Draws the picker of the room, and that of the folder once the saved post has a room. The label
 * is translated outside that condition, because a hook can't be called conditionally.
 */
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useTranslate } from '~/_translate/useTranslate'
import { FolderAutoComplete } from '~/_views/AddPost/FolderAutoComplete'
import { RoomAutoComplete } from '~/_views/AddPost/RoomAutoComplete'

/** Where a post that is edited belongs. */
export default function PostPlaceFields() {
  const hasRoom = usePostContextState(({ saved }) => !!saved?.room)
  const folderLabel = useTranslate({ id: 'folder' })
  return (
    <>
      <RoomAutoComplete />
      {hasRoom && <FolderAutoComplete label={folderLabel} />}
    </>
  )
}
