import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { Button } from 'kits/buttons/buttonIndex'
import { UnreadableField } from 'kits/react-tools/HeldBack'
import { ignoreRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { useStore } from 'kits/react-tools/useStore'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { Translate } from '~/_translate/Translate'
import type { RecordForm } from './createRecordForm'
import { FormButtons } from './FormButtons'

interface CancelAndSaveProps<Values extends object> {
  form: RecordForm<Values>
  /** There is something to save, and it is complete. */
  isSavable?: boolean
  onCancel: () => void
  onSaved: () => void
}

/** The ways out of a form that is left by either of them. It stays, with the reason, when a save fails. */
export function CancelAndSave<Values extends object>({
  form,
  isSavable = true,
  onCancel,
  onSaved,
}: CancelAndSaveProps<Values>) {
  const { failure, isSaving } = useStore(form, ({ failure, isSaving }) => ({ failure, isSaving }))
  const isToldByField = failure instanceof UnreadableField
  const save = async () => {
    if (await form.save()) onSaved()
  }
  return (
    // they may come to where a double click has opened the form
    <FormButtons style={{ justifyContent: 'flex-end' }} onClickCapture={ignoreRepeatedClick}>
      {!!failure && !isToldByField && <ErrorMessageBox error={failure} style={{ width: '100%' }} />}
      <Button
        type="button"
        tertiary
        width="fit-content"
        text={<Translate id="cancel" />}
        disabled={isSaving} // it would be stored all the same
        onClick={onCancel}
      />
      <Button
        type="button"
        width="fit-content"
        text={<Translate id="save" />}
        rightIcon={faFloppyDisk}
        loading={isSaving}
        disabled={!isSavable}
        onClick={() => void save()}
      />
    </FormButtons>
  )
}
