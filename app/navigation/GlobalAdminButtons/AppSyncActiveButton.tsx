/*
 * Switches a setting of the whole tenant and then reloads the window. A click hands `change` to
 * useAction, which shows a failure as a toast and calls reloadApp only after success; the saving
 * toast stands while it runs.
 */
import { faRotate } from '@fortawesome/free-solid-svg-icons/faRotate'
import { reloadApp } from 'kits/session-native/reload'
import { useAppSettings, useSettings } from 'kits/settings-theme/settingsIndex'
import { SavingToast, useAction } from 'kits/toasts/toastIndex'
import { useTurnOffAppSync } from '~/graphql/hooks/settings/mutations/useTurnOffAppSync'
import { useTurnOnAppSync } from '~/graphql/hooks/settings/mutations/useTurnOnAppSync'
import { AdminButton } from './AdminButton'

/** Sends all members to AppSync or back to the tenant's own server. */
export function AppSyncActiveButton() {
  // Settings that are missing count as off.
  const isOn = !!useAppSettings().graphql_settings?.useAppSync
  const { refetch } = useSettings()
  const { turnOnAppSync } = useTurnOnAppSync()
  const { turnOffAppSync } = useTurnOffAppSync()
  const { run, running } = useAction({ failure: 'toast', close: reloadApp })

  const change = async () => {
    // The settings are fetched again only once the server has taken the change, and the reload
    // waits for both.
    await (isOn ? turnOffAppSync() : turnOnAppSync())
    await refetch()
  }
  return (
    <>
      <AdminButton
        icon={faRotate}
        label={`Turn ${isOn ? 'off' : 'on'} AppSync`}
        description="It will reload your window."
        isSelected={isOn}
        onClick={() => run(change)}
      />
      {running && <SavingToast message="Updating GraphQL settings" />}
    </>
  )
}
