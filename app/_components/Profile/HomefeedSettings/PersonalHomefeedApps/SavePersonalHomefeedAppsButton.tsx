import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { Button } from 'kits/buttons/buttonIndex'
import { useStore } from 'kits/react-tools/useStore'
import { useFailureToast, useSnackbar } from 'kits/toasts/toastIndex'
import { useId } from 'react'
import { Translate } from '~/_translate/Translate'
import { usePersonalHomefeedAppsSettings } from './PersonalHomefeedAppsSettingsContextProvider'

export function SavePersonalHomefeedAppsButton() {
  const { form } = usePersonalHomefeedAppsSettings()
  const isSaving = useStore(form, ({ isSaving }) => isSaving)
  const { enqueueSnackbar } = useSnackbar()
  const { tellFailure, takeBackFailure } = useFailureToast(useId())
  const save = async () => {
    takeBackFailure()
    if (await form.save()) return enqueueSnackbar(<Translate id="updated_personal_homefeed_apps" />)
    const { failure } = form.get()
    if (failure) tellFailure(failure)
  }
  return (
    <Button
      type="button"
      width="fit-content"
      text={<Translate id="save" />}
      leftIcon={faFloppyDisk}
      loading={isSaving}
      onClick={() => void save()}
    />
  )
}
