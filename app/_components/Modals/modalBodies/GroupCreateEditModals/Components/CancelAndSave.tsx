import { Button } from 'kits/buttons/buttonIndex'
import { useStore } from 'kits/react-tools/useStore'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { FormButtons } from '~/_components/RecordForm/FormButtons'
import { Translate } from '~/_translate/Translate'
import { useGroupModalContext } from '../Context/GroupModalContextProvider'
import { canSaveGroup } from '../canSaveGroup'

interface CancelAndSaveProps {
  closeModal: () => void
  save: () => Promise<void>
}

export function CancelAndSave({ closeModal, save }: CancelAndSaveProps) {
  const { form, isNew, tooManyValues } = useGroupModalContext()
  const { failure, isSaving } = useStore(form, ({ failure, isSaving }) => ({ failure, isSaving }))
  const canSave = useStore(form, () => canSaveGroup(form, isNew))
  return (
    <FormButtons>
      {tooManyValues && <ErrorMessageBox error={tooManyValues} style={{ width: '100%' }} />}
      {!!failure && failure !== tooManyValues && <ErrorMessageBox error={failure} style={{ width: '100%' }} />}
      <Button type="button" tertiary width="fit-content" text={<Translate id="cancel" />} onClick={closeModal} />
      {canSave && (
        <Button
          type="button"
          width="fit-content"
          text={<Translate id="save_group" />}
          loading={isSaving}
          onClick={() => void save()}
        />
      )}
    </FormButtons>
  )
}
