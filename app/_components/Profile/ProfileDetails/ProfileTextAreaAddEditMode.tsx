import type { FieldFaceProps } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { TextareaAddEditMode } from '~/_components/Post/fieldTypes/PostTextarea/postTextareaIndex'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'

/** Rich text without images: they belong to posts. */
export const ProfileTextAreaAddEditMode = ({
  name,
  label,
  localValue,
  savedValue,
  onChange,
}: FieldFaceProps<string, string>) => (
  <InFlightAttachmentsContextProvider mode={ModeTypes.edit}>
    <TextareaAddEditMode
      {...{ name, label, onChange }}
      value={(localValue === undefined ? savedValue : localValue) ?? ''}
      disableImageUpload
    />
  </InFlightAttachmentsContextProvider>
)
