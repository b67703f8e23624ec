/*
 * Connects the folder picker to the post store. Room and folder come from the member's edits first
 * and from the saved post second, and a choice is dispatched as folder id and form id together.
 * Once the room's folders are known, an effect compares the chosen folder's form with the one in
 * the store and dispatches the folder again if they differ, so the form follows a folder that was
 * not picked here.
 */
import { T7 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useCallback, useEffect } from 'react'
import { FolderAutocomplete } from '~/_components/AutoComplete/FolderAutocomplete'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ActionTypes } from '~/_components/Post/PostContext/reducer'
import { Translate } from '~/_translate/Translate'
import { type RoomFolder, useRoom } from '~/graphql/hooks/rooms/query/useRoom'

const eventForms = ['event', 'event_vo']

interface FolderAutoCompleteProps {
  label: ReactNode
  /** The post is an event. */
  filterEventRooms?: boolean
}

/** The picker of the post's folder, which decides about its form. A post that exists already keeps its form. */
export function FolderAutoComplete({ label, filterEventRooms = false }: FolderAutoCompleteProps) {
  const { roomId, folderId, formId, isLocked, savedFormId, hasLostPlace, dispatch } = usePostContextState(
    ({ state, saved, hasLostPlace, dispatch }) => {
      // The saved folder counts only while the post stays in its saved room: after a move from
      // room 3 to room 7 no folder is chosen until the store gets one.
      const isInSavedRoom = !state.roomId || state.roomId === saved?.room?.id
      return {
        roomId: state.roomId ?? saved?.room?.id,
        folderId: state.folderId ?? (isInSavedRoom ? saved?.folder?.id : null),
        formId: state.folderId ? state.formId : undefined,
        isLocked: !!state.postId,
        savedFormId: saved?.form?.id,
        hasLostPlace,
        dispatch,
      }
    },
  )
  const { data: room } = useRoom({ roomId: roomId ?? Number.NaN })

  const choose = useCallback(
    ({ id, form }: RoomFolder) =>
      dispatch({ type: ActionTypes.setFolderAndFormIds, folderId: id, formId: form?.id ?? null }),
    [dispatch],
  )
  const chosen = room.folders?.find(({ id }) => id === folderId)
  // Null stands for a folder without a form, undefined for a store that holds no folder yet. The
  // two differ, so a saved folder is dispatched once even if it has no form.
  const isFormKnown = !chosen || (chosen.form?.id ?? null) === formId
  useEffect(() => {
    if (chosen && !isFormKnown) choose(chosen)
  }, [chosen, isFormKnown, choose])

  // Both conditions must hold. For a locked post without a form both ids are undefined, so just
  // the folders without a form are offered.
  const isOffered = useCallback(
    ({ form }: RoomFolder) =>
      (!filterEventRooms || eventForms.includes(form?.type ?? '')) && (!isLocked || form?.id === savedFormId),
    [filterEventRooms, isLocked, savedFormId],
  )
  if (!roomId) return null
  return (
    <FolderAutocomplete
      key={roomId}
      roomId={roomId}
      chosenId={folderId}
      isOffered={isOffered}
      isReadAnew={hasLostPlace}
      onStateChange={choose}
      label={
        isLocked ? (
          <>
            {label}{' '}
            <T7 style={{ display: 'inline' }}>
              (<Translate id="folder_edit_warning_message" defaultText="only folders of the same form" />)
            </T7>
          </>
        ) : (
          label
        )
      }
    />
  )
}
