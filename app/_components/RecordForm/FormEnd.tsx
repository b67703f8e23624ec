import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { UnreadableField } from 'kits/react-tools/HeldBack'
import { ignoreRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { useStore } from 'kits/react-tools/useStore'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import type { ReactNode } from 'react'
import { Translate } from '~/_translate/Translate'
import type { RecordForm } from './createRecordForm'
import { FormButtons } from './FormButtons'

interface FormEndProps<Values extends object> {
  form: RecordForm<Values>
  /** The buttons. */
  children: ReactNode
}

/** The buttons of a form, below the reason why the last save has failed. */
export function FormEnd<Values extends object>({ form, children }: FormEndProps<Values>) {
  const failure = useStore(form, ({ failure }) => failure)
  const isToldByField = failure instanceof UnreadableField
  return (
    // they may come to where a double click has opened the form
    <FormButtons style={{ justifyContent: 'flex-end' }} onClickCapture={ignoreRepeatedClick}>
      {!!failure && !isToldByField && <ErrorMessageBox error={failure} style={{ width: '100%' }} />}
      {children}
    </FormButtons>
  )
}

interface SaveButtonProps<Values extends object> extends Pick<ButtonProps, 'text' | 'rightIcon' | 'disabled'> {
  form: RecordForm<Values>
  onSaved: () => void
}

/** Saves the form, whose end tells of a failure. */
export function SaveButton<Values extends object>({ form, onSaved, ...look }: SaveButtonProps<Values>) {
  const isSaving = useStore(form, ({ isSaving }) => isSaving)
  const save = async () => {
    if (await form.save()) onSaved()
  }
  return (
    <Button
      type="button"
      width="fit-content"
      text={<Translate id="save" />}
      rightIcon={faFloppyDisk}
      {...look}
      loading={isSaving}
      onClick={() => void save()}
    />
  )
}
