import { Column } from 'kits/settings-theme/themeIndex'
import { AppLinksSettings } from '~/_components/AppLinks/AppLinksSettings'
import { useIsLeavingProfile } from '~/_components/Profile/useIsLeavingProfile'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { usePersonalHomefeedAppsSettings } from './PersonalHomefeedAppsSettingsContextProvider'
import { SavePersonalHomefeedAppsButton } from './SavePersonalHomefeedAppsButton'

const title = { id: 'update_personal_homefeed_apps' }

/** Arranges the apps of one plugin. */
export function PersonalHomefeedAppsController() {
  const { form, personalApps, setPersonalApps } = usePersonalHomefeedAppsSettings()
  const isLeaving = useIsLeavingProfile()
  return (
    <Column gap={1} align="end">
      <RecordFields form={form} title={title} isLeaving={isLeaving} outlivesSave>
        <AppLinksSettings links={personalApps} onChange={setPersonalApps} />
      </RecordFields>
      <SavePersonalHomefeedAppsButton />
    </Column>
  )
}
