import { FieldGroup } from 'kits/form-controls/FieldGroup'
import { useMemo } from 'react'
import type { FieldFaceProps } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { FileAttachmentsAddEditMode } from '~/_components/Post/fieldTypes/FileAttachments/FileAttachmentsAddEditMode'
import { type FileItem, translateFileIntoFileItem } from '~/_components/Post/fieldTypes/FileAttachments/FileItem'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'

/** The files of a profile's field. */
export function ProfileFileAttachmentsEditMode({
  name,
  type,
  label,
  localValue,
  savedValue,
  onChange,
}: FieldFaceProps<FileItem[]>) {
  const value = localValue ?? savedValue
  const fileItems = useMemo(() => translateFileIntoFileItem(value), [value])
  return (
    <InFlightAttachmentsContextProvider mode={ModeTypes.edit}>
      <FieldGroup noBorder label={label?.input}>
        <FileAttachmentsAddEditMode
          fileItems={fileItems}
          onChange={onChange}
          fieldName={name}
          fileType={type === 'images' ? 'image' : 'all'}
        />
      </FieldGroup>
    </InFlightAttachmentsContextProvider>
  )
}
