/*
 * A save button for forms that word it themselves: text and icons come from the caller, while
 * `useSaveRecord` does the saving and knows whether it is under way.
 */
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { rememberPlace } from 'kits/react-tools/rememberPlace'
import type { ReactNode } from 'react'
import type { RecordForm } from './createRecordForm'
import { useSaveRecord } from './useSaveRecord'

interface SaveRecordButtonProps<Values extends object> extends Pick<ButtonProps, 'text' | 'leftIcon' | 'rightIcon'> {
  form: RecordForm<Values>
  savedText: ReactNode
  onSaved?: () => void
}

export function SaveRecordButton<Values extends object>({
  form,
  savedText,
  onSaved,
  ...look
}: SaveRecordButtonProps<Values>) {
  // `isSaving` both shows the spinner and disables the button. `look` is spread first, so none of
  // its props can override these.
  const { save, isSaving } = useSaveRecord({ form, savedText, onSaved })
  return (
    <Button
      {...look}
      type="button"
      width="fit-content"
      loading={isSaving}
      disabled={isSaving}
      // it may go with what there was to save, and would take the focus along
      onClick={({ currentTarget }) => void save().then(rememberPlace(currentTarget))}
    />
  )
}
