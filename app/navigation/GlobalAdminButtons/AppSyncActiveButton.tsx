import { faRotate } from '@fortawesome/free-solid-svg-icons/faRotate'
import { reloadApp } from 'kits/session-native/reload'
import { useAppSettings, useSettings } from 'kits/settings-theme/settingsIndex'
import { SavingToast, useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { useTurnOffAppSync } from '~/graphql/hooks/settings/mutations/useTurnOffAppSync'
import { useTurnOnAppSync } from '~/graphql/hooks/settings/mutations/useTurnOnAppSync'
import { AdminButton } from './AdminButton'

/** Sends all members to AppSync or back to the tenant's own server. */
export function AppSyncActiveButton() {
  const isOn = !!useAppSettings().graphql_settings?.useAppSync
  const { refetch } = useSettings()
  const { turnOnAppSync } = useTurnOnAppSync()
  const { turnOffAppSync } = useTurnOffAppSync()
  const { enqueueError } = useErrorSnackbar()
  const [isSwitching, setIsSwitching] = useState(false)

  const handleClick = async () => {
    if (isSwitching) return
    setIsSwitching(true)
    try {
      await (isOn ? turnOffAppSync() : turnOnAppSync())
    } catch (error) {
      setIsSwitching(false)
      return enqueueError(error)
    }
    await refetch()
    reloadApp()
  }
  return (
    <>
      <AdminButton
        icon={faRotate}
        label={`Turn ${isOn ? 'off' : 'on'} AppSync`}
        description="It will reload your window."
        isSelected={isOn}
        onClick={() => void handleClick()}
      />
      {isSwitching && <SavingToast message="Updating GraphQL settings" />}
    </>
  )
}
