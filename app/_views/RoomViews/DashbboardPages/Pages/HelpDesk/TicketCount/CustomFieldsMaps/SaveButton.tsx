import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { Button } from 'kits/buttons/buttonIndex'
import { useStore } from 'kits/react-tools/useStore'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { SavingToast } from 'kits/toasts/toastIndex'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useHelpDeskDashboardEditContext } from '../HelpDeskDashboardEditContext'

/** Ends the choice, with or without storing it. */
export function SaveButton() {
  const { form, setEditMode } = useHelpDeskDashboardEditContext()
  const { isSaving, failure } = useStore(form, ({ isSaving, failure }) => ({ isSaving, failure }))
  const cancel = () => {
    form.reset()
    setEditMode(false)
  }
  const save = async () => {
    if (await form.save()) setEditMode(false)
  }
  return (
    <>
      {!!failure && <ErrorMessageBox error={failure} />}
      {isSaving && <SavingToast message="Saving your help desk preferences..." />}
      <ModalButtons>
        <Button type="button" tertiary width="fit-content" text={<Translate id="cancel" />} onClick={cancel} />
        <Button
          type="button"
          width="fit-content"
          rightIcon={faFloppyDisk}
          text={<Translate id="save" />}
          disabled={isSaving}
          onClick={() => void save()}
        />
      </ModalButtons>
    </>
  )
}
