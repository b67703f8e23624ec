/*
 * Draws one folder of a room: its name, the form of its posts and a button to remove it. Edits
 * leave as updateFolders actions, so the folders themselves live in the form state. A blank name
 * stops the save through useRequiredName, which reports the input as an UnreadableField. The form
 * picker is locked once the id is a number, which means that the server knows the folder, and the
 * remove button is there only while the room has at least two folders.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { DebouncedInput, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { UnreadableField, useHeldBack } from 'kits/react-tools/HeldBack'
import { Column } from 'kits/settings-theme/themeIndex'
import { type RefObject, useEffect, useRef, useState } from 'react'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import type { RoomFolderEntry, RoomFormState } from '~/_components/Room/Form/RoomFormState'
import { roomField } from '~/_components/Room/Form/roomField'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import type { useRoomHelper } from '~/_components/Room/RoomHelper/useRoomHelper'
import { leadTo } from '~/_helpers/leadTo'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { FormAutoComplete } from './FormAutoComplete'
import { useRemoveFolder } from './useRemoveFolder'

interface FolderProps {
  folder: RoomFolderEntry
  /** Set it for all but the folder that was just added: this one comes into view, and its name gets the focus. */
  preventScroll?: boolean
}
interface FolderContext extends RoomFieldContext, Pick<ReturnType<typeof useRoomHelper>, 'formOptions'> {
  form: Pick<RecordForm<RoomFormState>, 'get'>
}

/** A folder isn't saved without a name. Its field says so from the press on. */
function useRequiredName({ get }: FolderContext['form'], nameField: RefObject<HTMLInputElement | null>) {
  const [isWanted, setIsWanted] = useState(false)
  const field = useTranslate({ id: 'folder_name' })
  const message = useTranslate({
    id: 'field_is_required',
    defaultText: '%{field} is required',
    extraProps: { field },
  })
  useHeldBack(() => {
    // Blank names are tolerated until a save is under way, so a new folder isn't marked at once.
    // The input is read instead of folder.name, because the debounced onChange may not have passed
    // on the latest typing; spaces alone count as blank.
    if (!get().isSaving || nameField.current!.value.trim()) return
    setIsWanted(true)
    return new UnreadableField(message, nameField.current!)
  })
  // The flag is never taken back. The caller drops the error while folder.name has text, and it
  // returns as soon as the name is emptied again.
  return isWanted ? { message } : null
}

/** Writes one folder of a room. */
export const Folder = roomField(
  ({ form, state, formOptions, roomId }: FolderContext, _: FolderProps) => ({
    form,
    formOptions,
    roomId,
    isOnly: state.folders.length < 2,
  }),
  ({ folder, preventScroll = false, form, formOptions, roomId, isOnly, dispatch }) => {
    const placeholder = useTranslate({ id: 'add_folder_name' })
    const place = useRef<HTMLDivElement>(null)
    const nameField = useRef<HTMLInputElement>(null)
    const missingName = useRequiredName(form, nameField)
    // A ref keeps its first value, so a later change of preventScroll neither moves the page nor
    // takes the focus from another field.
    const isAdded = useRef(!preventScroll)
    useEffect(() => {
      if (!isAdded.current) return
      // what lies around the list stays where it is
      leadTo(place.current!, nameField.current, { block: 'nearest', container: 'nearest' } as ScrollIntoViewOptions)
      nameField.current!.select() // it may have the name of the folder that it was made after
    }, [])

    const change = (values: Partial<RoomFolderEntry>) =>
      dispatch({
        type: 'updateFolders',
        // Works on the folders as they are when the action is handled, so a name that arrives late
        // through the debounce doesn't undo edits to other folders. For id 2, change({ name:
        // 'Crew' }) replaces that entry's name and keeps its form.
        update: (folders) => folders.map((each) => (each.id === folder.id ? { ...each, ...values } : each)),
      })
    const remove = useRemoveFolder({ folder, roomId, dispatch })
    return (
      <div ref={place}>
        <FieldGroup>
          <Column>
            <DebouncedInput
              required
              padded={false}
              inputRef={nameField}
              label={<Translate id="folder_name" />}
              validationError={folder.name?.trim() ? null : missingName}
              placeholder={placeholder}
              value={folder.name}
              onChange={(name) => change({ name })}
            />
            <FormAutoComplete
              form={folder.form}
              formOptions={formOptions}
              disabled={typeof folder.id === 'number'}
              onChange={(form) => change({ form })}
            />
            {!isOnly && (
              <Button
                tertiary
                width="fit-content"
                style={{ alignSelf: 'flex-end' }}
                text={<Translate id="remove" />}
                onClick={remove}
              />
            )}
          </Column>
        </FieldGroup>
      </div>
    )
  },
)
