import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { Button } from 'kits/buttons/buttonIndex'
import { SavingToast } from 'kits/toasts/toastIndex'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useHelpDeskDashboardEditContext } from '../HelpDeskDashboardEditContext'

/** Ends the choice, with or without storing it. */
export function SaveButton() {
  const { save, isSaving, endEdit } = useHelpDeskDashboardEditContext()
  return (
    <>
      {isSaving && <SavingToast message="Saving your help desk preferences..." />}
      <ModalButtons>
        <Button
          type="button"
          tertiary
          width="fit-content"
          text={<Translate id="cancel" />}
          disabled={isSaving}
          onClick={endEdit}
        />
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
