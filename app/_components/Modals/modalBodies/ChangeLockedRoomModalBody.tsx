/*
 * Asks for a room, then for one of its folders, and reports the pair through onRoomChange. What
 * follows depends on the form of the folder: with the same form as the post, choosing the folder
 * moves it at once; with another form a notice appears, and a new post needs a further click on
 * the move button. Moving and discarding share one action, so its error shows beside the buttons
 * and each button knows what is running.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { T4, T6 } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { FolderAutocomplete } from '~/_components/AutoComplete/FolderAutocomplete'
import { PaddedBodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { ModeTypes, type PostState, type SavedPost } from '~/_components/Post/PostContext/types'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { RoomFolder } from '~/graphql/hooks/rooms/query/useRoom'
import { SearchEntityType } from '~/types/typesIndex'

/**
 * Kept outside the component so that the search gets the same filter object on each render.
 */
const roomsToPostIn = { roomsICanPostIn: 1 }

export interface RoomChange {
  roomId: number
  folderId: number
  /** The folder has another form: the post has to begin anew. */
  shouldReset?: boolean
}

export interface ChangeLockedRoomModalBodyProps extends ModalBodyProps {
  state: Pick<PostState, 'formId'>
  saved: Pick<SavedPost, 'form'> | null
  mode: ModeTypes
  /** The post was a private one: it keeps its content, and there is no way back. */
  isPrivate?: boolean
  /** The dialog waits for both, and shows why one has failed. */
  onRoomChange: (change: RoomChange) => unknown
  onDiscardCallback?: () => unknown
}

/** Moves a post that exists already to another room. */
export default function ChangeLockedRoomModalBody({
  state,
  saved,
  mode,
  isPrivate = false,
  onRoomChange,
  onDiscardCallback,
  closeModal,
  titleId,
}: ChangeLockedRoomModalBodyProps) {
  const [roomId, setRoomId] = useState<number>()
  const [folder, setFolder] = useState<RoomFolder>()
  // The names tell the buttons apart: the one that was clicked shows the loader while the other is
  // disabled. The direct move in chooseFolder runs without a name.
  const { run, running, error } = useAction<'begin' | 'discard'>({ failure: 'here', close: closeModal })
  const roomLabel = useTranslate({ id: 'room' })

  // The form in the current state goes before the saved one. Without either this is undefined,
  // which equals the form id of a folder without a form, so such a post moves there directly.
  const postFormId = state.formId ?? saved?.form?.id
  // Stays false until a folder is chosen. With form 5 on the post, a folder with form 7 gives
  // true, and so does a folder without a form.
  const hasOtherForm = !!folder && folder.form?.id !== postFormId

  // Uses `chosen` and not `folder`, because the state set here is only seen on the next render.
  // roomId is set by then, since the folder field is rendered only when there is a room.
  const chooseFolder = (chosen: RoomFolder) => {
    setFolder(chosen)
    if (chosen.form?.id === postFormId) run(() => onRoomChange({ roomId: roomId!, folderId: chosen.id }))
  }
  // Called from the move button, which is rendered only when hasOtherForm holds, so both a room
  // and a folder are there.
  const begin = () => onRoomChange({ roomId: roomId!, folderId: folder!.id, shouldReset: true })

  return (
    <PaddedBodyColumn>
      <T4 as="h2" id={titleId}>
        <Translate id="switch_room_header" defaultText="Choose a room for this post" />
      </T4>
      <AsyncSearchAutoComplete
        label={roomLabel}
        type={SearchEntityType.room}
        typeSpecificFilters={roomsToPostIn}
        onStateChange={([room]) => {
          // Clearing the field gives an empty list, so roomId becomes undefined and the folder
          // field goes away. The folder is dropped with each change because it belongs to the room
          // before; otherwise its notice and move button would stay beside the new room.
          setRoomId(room?.typeSpecificProps.id)
          setFolder(undefined)
        }}
      />
      {roomId && <FolderAutocomplete key={roomId} roomId={roomId} chosenId={folder?.id} onStateChange={chooseFolder} />}
      {hasOtherForm && <Notice mode={mode} isPrivate={isPrivate} />}
      <ModalButtons error={error}>
        {mode === ModeTypes.add && hasOtherForm && (
          <Button
            width="fit-content"
            text={<Translate id="switch_room_button_text" defaultText="Move" />}
            loading={running === 'begin'}
            disabled={running === 'discard'}
            onClick={() => run(begin, 'begin')}
          />
        )}
        {isPrivate ? (
          <Button
            secondary
            width="fit-content"
            text={<Translate id="discard_draft" defaultText="Discard draft" />}
            loading={running === 'discard'}
            disabled={running === 'begin'}
            onClick={() => run(() => onDiscardCallback?.(), 'discard')}
          />
        ) : (
          // what is on its way can't be taken back
          <Button
            secondary
            width="fit-content"
            text={<Translate id="cancel" />}
            disabled={!!running}
            onClick={closeModal}
          />
        )}
      </ModalButtons>
    </PaddedBodyColumn>
  )
}

/** What the other form of the chosen folder means for the post. */
function Notice({ mode, isPrivate }: Pick<ChangeLockedRoomModalBodyProps, 'mode' | 'isPrivate'>) {
  // A post that is being edited can't change its form: it gets this error and no move button, and
  // goes on only with a folder of its own form. The other modes get a mere warning.
  if (mode === ModeTypes.edit)
    return (
      <ErrorMessageBox>
        <Translate id="switch_room_on_edit_error" defaultText="This folder takes posts of another form only." />
      </ErrorMessageBox>
    )
  return (
    <T6 as="p" role="status">
      {isPrivate ? (
        <Translate
          id="switch_room_from_private_draft_warning"
          defaultText="Everybody in this room will be able to read what you wrote."
        />
      ) : (
        <Translate
          id="switch_room_on_draft_warning"
          defaultText="This folder has another form: your draft is deleted, and you begin anew."
        />
      )}
    </T6>
  )
}
