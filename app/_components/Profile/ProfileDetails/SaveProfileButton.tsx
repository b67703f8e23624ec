import { Button } from 'kits/buttons/buttonIndex'
import { useStore } from 'kits/react-tools/useStore'
import { SavingToast } from 'kits/toasts/toastIndex'
import type { MouseEvent } from 'react'
import { showUnfinishedUpload } from '~/_components/Post/InFlightAttachments/showUnfinishedUpload'
import { useSaveRecord } from '~/_components/RecordForm/useSaveRecord'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useProfileContext } from '../ProfileContext'
import { useEndEditing } from './useEndEditing'

/** Stores what was changed of the profile, and ends the edit once it is. Files on their way are waited for. */
export function SaveProfileButton() {
  const { form } = useProfileContext()
  const { save, isSaving } = useSaveRecord({ form, onSaved: useEndEditing() })
  const isSending = useStore(form, ({ isSending }) => isSending)
  const saving = useTranslate({ id: 'updating_profile' })
  const handleClick = async ({ currentTarget }: MouseEvent) => {
    const page = currentTarget.closest('[role=tabpanel]')!
    if (!(await save())) showUnfinishedUpload(page)
  }
  return (
    <>
      {isSending && <SavingToast message={`${saving}...`} />}
      <Button
        width="fit-content"
        text={<Translate id="save_changes" />}
        loading={isSaving}
        onClick={(event) => void handleClick(event)}
      />
    </>
  )
}
