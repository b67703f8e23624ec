import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { rememberPlace } from 'kits/react-tools/rememberPlace'
import { useStore } from 'kits/react-tools/useStore'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { useEffect } from 'react'
import { Translate } from '~/_translate/Translate'
import { ButtonBar, type ButtonBarProps } from './ButtonBar'
import type { RecordForm } from './createRecordForm'
import { isToldByField } from './isToldByField'
import { type SaveOptions, useSaveRecord } from './useSaveRecord'

interface FormProps<Values extends object> {
  form: RecordForm<Values>
}

/** Says why the last save has failed. Without it, a toast does. */
export function SaveFailure<Values extends object>({ form }: FormProps<Values>) {
  const failure = useStore(form, ({ failure }) => failure)
  useEffect(() => form.showFailures(), [form])
  return !!failure && !isToldByField(failure) && <ErrorMessageBox error={failure} />
}

type FormEndProps<Values extends object> = Partial<FormProps<Values>> & ButtonBarProps

/** The buttons of a form. Above them stands why the last save of `form` has failed. */
export const FormEnd = <Values extends object>({ form, style, children }: FormEndProps<Values>) => (
  <ButtonBar style={style}>
    {form && <SaveFailure form={form} />}
    {children}
  </ButtonBar>
)

type SaveButtonProps<Values extends object> = SaveOptions<Values> &
  Pick<ButtonProps, 'text' | 'leftIcon' | 'rightIcon' | 'disabled'>

/** Saves the form. */
export function SaveButton<Values extends object>({
  form,
  isSavable,
  savedText,
  onSaved,
  rightIcon = faFloppyDisk,
  ...look
}: SaveButtonProps<Values>) {
  const { save, isSaving } = useSaveRecord({ form, isSavable, savedText, onSaved })
  return (
    <Button
      width="fit-content"
      text={<Translate id="save" />}
      {...look}
      loading={isSaving}
      rightIcon={isSaving ? null : rightIcon} // beside the spinner it would push the button into the next line on phones
      // it may go with what there was to save, and would take the focus along
      onClick={({ currentTarget }) => void save().then(rememberPlace(currentTarget))}
    />
  )
}

interface CancelButtonProps<Values extends object>
  extends FormProps<Values>,
    Pick<ButtonProps, 'text' | 'style' | 'secondary'> {
  onClick: () => void
}

/** Leaves the form without saving it, until that is too late: what is on its way is stored all the same. */
export function CancelButton<Values extends object>({ form, onClick, ...look }: CancelButtonProps<Values>) {
  const isSending = useStore(form, ({ isSending }) => isSending)
  return (
    <Button
      tertiary={!look.secondary}
      width="fit-content"
      text={<Translate id="cancel" />}
      {...look}
      disabled={isSending}
      onClick={() => {
        form.giveUpSave()
        onClick()
      }}
    />
  )
}
