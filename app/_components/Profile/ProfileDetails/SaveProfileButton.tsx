import { Button } from 'kits/buttons/buttonIndex'
import { useStore } from 'kits/react-tools/useStore'
import { SavingToast } from 'kits/toasts/toastIndex'
import type { MouseEvent } from 'react'
import { showUnfinishedUpload } from '~/_components/Post/InFlightAttachments/showUnfinishedUpload'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useProfileContext } from '../ProfileContext'
import { useEndEditing } from './useEndEditing'

/** Stores what was changed of the profile, and ends the edit once it is. Files on their way are waited for. */
export function SaveProfileButton() {
  const { form, isSending } = useProfileContext()
  const endEditing = useEndEditing()
  const isSaving = useStore(form, ({ isSaving }) => isSaving)
  const saving = useTranslate({ id: 'updating_profile' })
  const save = async ({ currentTarget }: MouseEvent) => {
    const page = currentTarget.closest('[role=tabpanel]')!
    if (await form.save()) endEditing()
    else showUnfinishedUpload(page)
  }
  return (
    <>
      {isSending && <SavingToast message={`${saving}...`} />}
      <Button
        type="button"
        width="fit-content"
        text={<Translate id="save_changes" />}
        loading={isSaving}
        onClick={(event) => void save(event)}
      />
    </>
  )
}
