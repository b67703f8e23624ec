/*
 * Lays out a mini app dialog's fields with a close button and a confirm button, all bound to one
 * form passed in by the caller. Values live in that form, so the children only read and change it.
 * The confirm button is rendered only while the values count as complete, and a successful save
 * runs through finish.
 */
import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck'
import { useStore } from 'kits/react-tools/useStore'
import type { ReactNode } from 'react'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { CancelButton, FormEnd, SaveButton } from '~/_components/RecordForm/FormEnd'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { Translate } from '~/_translate/Translate'
import { DialogFields } from './dialogParts'
import type { MiniAppDialogProps } from './MiniAppDialogProps'

interface MiniAppFormProps<Values extends object> extends Pick<MiniAppDialogProps, 'closeModal' | 'onSuccess'> {
  form: RecordForm<Values>
  /** There is something to confirm. */
  isComplete?: (values: Values) => boolean
  children: ReactNode
}

/** The fields of a dialog that changes a mini app, above the buttons that close it and confirm. */
export function MiniAppForm<Values extends object>({
  form,
  isComplete = () => true,
  closeModal,
  onSuccess,
  children,
}: MiniAppFormProps<Values>) {
  // Without isComplete this is true for whatever values there are. SaveButton gets the same test,
  // so showing the button and saving go by one rule.
  const isSavable = useStore(form, ({ values }) => isComplete(values))
  // Runs from onSaved, not from the press, so closing and reporting wait for the save.
  const finish = () => {
    closeModal()
    onSuccess()
  }
  return (
    <DialogFields>
      <RecordFields form={form}>
        <DialogFields>{children}</DialogFields>
      </RecordFields>
      <FormEnd form={form}>
        <CancelButton
          form={form}
          style={{ marginRight: 'auto' }}
          text={<Translate id="close" />}
          onClick={closeModal}
        />
        {isSavable && (
          <SaveButton
            form={form}
            isSavable={isComplete}
            text={<Translate id="confirm" />}
            rightIcon={faCheck}
            onSaved={finish}
          />
        )}
      </FormEnd>
    </DialogFields>
  )
}
