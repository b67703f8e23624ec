import { type FocusEvent, useMemo, useState } from 'react'
import { AutoComplete } from '~/_components/AutoComplete/AutoComplete'
import type { RoomFolderEntry } from '~/_components/Room/Form/RoomFormState'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import type { useRoomHelper } from '~/_components/Room/RoomHelper/useRoomHelper'
import { useTranslate } from '~/_translate/useTranslate'

const none: never[] = []

export interface FormAutoCompleteProps {
  folder: RoomFolderEntry
  disabled?: boolean
  context: RoomFieldContext & Pick<ReturnType<typeof useRoomHelper>, 'formOptions'>
}

/** The form of a folder's posts. A folder always has one: an emptied picker only makes way for another choice. */
export function FormAutoComplete({ folder, disabled, context: { dispatch, formOptions } }: FormAutoCompleteProps) {
  const label = useTranslate({ id: 'form_name' })
  const [isEmptied, setIsEmptied] = useState(false)
  const chosen = formOptions.find(({ id }) => id === folder.form.id)
  const value = useMemo(() => (chosen && !isEmptied ? [chosen] : none), [chosen, isEmptied])
  const handleBlur = ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (!currentTarget.contains(relatedTarget)) setIsEmptied(false)
  }
  return (
    <AutoComplete
      label={label}
      disabled={disabled}
      options={formOptions}
      value={value}
      onStateChange={([form]) => {
        setIsEmptied(!form)
        if (!form) return
        dispatch({
          type: 'updateFolders',
          update: (folders) => folders.map((each) => (each.id === folder.id ? { ...each, form } : each)),
        })
      }}
      onBlur={handleBlur}
    />
  )
}
