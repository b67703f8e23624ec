import { Button } from 'kits/buttons/buttonIndex'
import { useStore } from 'kits/react-tools/useStore'
import { SavingToast } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'
import { useProfileContext } from '../ProfileContext'
import { useEndEditing } from './useEndEditing'

const savingText = (
  <>
    <Translate id="updating_profile" />
    ...
  </>
)

/** Stores what was changed of the profile, and ends the edit once it is. */
export function SaveProfileButton() {
  const { form } = useProfileContext()
  const endEditing = useEndEditing()
  const isSaving = useStore(form, ({ isSaving }) => isSaving)
  const save = async () => {
    if (await form.save()) endEditing()
  }
  return (
    <>
      {isSaving && <SavingToast message={savingText} />}
      <Button type="button" width="fit-content" text={<Translate id="save_changes" />} onClick={() => void save()} />
    </>
  )
}
