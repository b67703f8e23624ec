/*
 * Renders the cancel and save buttons of the edit, plus a toast while the form is sending. Both
 * buttons finish through endEdit, which resets the form and leaves edit mode.
 */
import { useStore } from 'kits/react-tools/useStore'
import { SavingToast } from 'kits/toasts/toastIndex'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { CancelButton, SaveButton as SaveFormButton } from '~/_components/RecordForm/FormEnd'
import { useHelpDeskDashboardEditContext } from '../HelpDeskDashboardEditContext'

/** Ends the choice, with or without storing it. */
export function SaveButton() {
  const { form, endEdit } = useHelpDeskDashboardEditContext()
  const isSending = useStore(form, ({ isSending }) => isSending)
  return (
    <>
      {isSending && <SavingToast message="Saving your help desk preferences..." />}
      <ModalButtons>
        <CancelButton form={form} onClick={endEdit} />
        <SaveFormButton form={form} onSaved={endEdit} />
      </ModalButtons>
    </>
  )
}
