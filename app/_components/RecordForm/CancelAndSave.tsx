import { Button } from 'kits/buttons/buttonIndex'
import { useStore } from 'kits/react-tools/useStore'
import { Translate } from '~/_translate/Translate'
import type { RecordForm } from './createRecordForm'
import { FormEnd, SaveButton } from './FormEnd'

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
  const isSaving = useStore(form, ({ isSaving }) => isSaving)
  return (
    <FormEnd form={form}>
      <Button
        type="button"
        tertiary
        width="fit-content"
        text={<Translate id="cancel" />}
        disabled={isSaving} // it would be stored all the same
        onClick={onCancel}
      />
      <SaveButton form={form} disabled={!isSavable} onSaved={onSaved} />
    </FormEnd>
  )
}
