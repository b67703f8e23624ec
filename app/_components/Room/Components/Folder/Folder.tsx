import { Button } from 'kits/buttons/buttonIndex'
import { DebouncedInput, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef } from 'react'
import type { RoomFolderEntry } from '~/_components/Room/Form/RoomFormState'
import { leadTo } from '~/_helpers/leadTo'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { FormAutoComplete, type FormAutoCompleteProps } from './FormAutoComplete'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })

interface FolderProps extends Pick<FormAutoCompleteProps, 'folder' | 'context'> {
  /** Set it for all but the folder that was just added: that one shows itself and takes the focus. */
  preventScroll?: boolean
}

/** Writes one folder of a room. */
export function Folder({ folder, preventScroll = false, context }: FolderProps) {
  const { state, dispatch } = context
  const placeholder = useTranslate({ id: 'add_folder_name' })
  const place = useRef<HTMLDivElement>(null)
  const nameField = useRef<HTMLInputElement>(null)
  const wasAdded = useRef(!preventScroll)
  useEffect(() => {
    if (wasAdded.current) leadTo(place.current!, nameField.current)
  }, [])

  const isStored = typeof folder.id === 'number'
  const change = (values: Partial<RoomFolderEntry>) =>
    dispatch({
      type: 'updateFolders',
      update: (folders) => folders.map((each) => (each.id === folder.id ? { ...each, ...values } : each)),
    })
  const remove = () =>
    dispatch({ type: 'updateFolders', update: (folders) => folders.filter(({ id }) => id !== folder.id) })
  return (
    <div ref={place}>
      <FieldGroup>
        <Column>
          <DebouncedInput
            required
            padded={false}
            inputRef={nameField}
            label={<Translate id="folder_name" />}
            placeholder={placeholder}
            value={folder.name}
            onChange={(name) => change({ name })}
          />
          <FormAutoComplete folder={folder} disabled={isStored} context={context} />
          {state.folders.length > 1 && !isStored && (
            <Button
              tertiary
              type="button"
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
}
