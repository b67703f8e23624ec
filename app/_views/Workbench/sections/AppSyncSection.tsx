/*
 * Switches AppSync on or off for the tenant and shows the current state. That line is read from
 * the app settings, not from the outcome of a button, so it changes only when the settings do.
 */
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { T6 } from 'kits/settings-theme/themeIndex'
import { useTurnOffAppSync } from '~/graphql/hooks/settings/mutations/useTurnOffAppSync'
import { useTurnOnAppSync } from '~/graphql/hooks/settings/mutations/useTurnOnAppSync'
import { ActionForm } from '../ActionForm'
import { Section } from '../Section'

export function AppSyncSection() {
  // A tenant without these settings gets undefined for both, which reads as having no AppSync and
  // disables both buttons. Despite its name, useAppSync is a plain setting, not a hook.
  const { useAppSync, appSyncAvailable } = useAppSettings().graphql_settings ?? {}
  const { turnOnAppSync } = useTurnOnAppSync()
  const { turnOffAppSync } = useTurnOffAppSync()
  return (
    <Section title="AppSync">
      <T6 as="p">{appSyncAvailable ? `AppSync is ${useAppSync ? 'on' : 'off'}` : 'This tenant has no AppSync'}</T6>
      <ActionForm action="Turn on AppSync" disabled={!appSyncAvailable} onRun={turnOnAppSync} />
      <ActionForm action="Turn off AppSync" disabled={!appSyncAvailable} onRun={turnOffAppSync} />
    </Section>
  )
}
