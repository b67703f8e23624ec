/*
 * Ends the group dialog with its cancel and save buttons and, where needed, the message about too
 * many values. The save button is left out, not disabled, as long as canSaveGroup says no.
 */
import { useStore } from 'kits/react-tools/useStore'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { CancelButton, FormEnd, SaveButton } from '~/_components/RecordForm/FormEnd'
import type { SaveOptions } from '~/_components/RecordForm/useSaveRecord'
import { Translate } from '~/_translate/Translate'
import { useGroupModalContext } from '../Context/GroupModalContextProvider'
import { canSaveGroup } from '../canSaveGroup'
import type { GroupModalState } from '../types'

interface CancelAndSaveProps {
  saving: SaveOptions<GroupModalState>
  closeModal: () => void
}

export function CancelAndSave({ saving, closeModal }: CancelAndSaveProps) {
  const { form, isNew, tooManyValues } = useGroupModalContext()
  // Compares by identity: once the form's failure is the very error from the context, the box
  // below is left out.
  const isTold = useStore(form, ({ failure }) => failure === tooManyValues)
  // The selector doesn't use the state it gets but asks canSaveGroup about the form as a whole.
  const canSave = useStore(form, () => canSaveGroup(form, isNew))
  return (
    <FormEnd form={form}>
      {tooManyValues && !isTold && <ErrorMessageBox error={tooManyValues} style={{ width: '100%' }} />}
      <CancelButton form={form} style={{ marginRight: 'auto' }} onClick={closeModal} />
      {canSave && <SaveButton {...saving} text={<Translate id="save_group" />} rightIcon={null} />}
    </FormEnd>
  )
}
