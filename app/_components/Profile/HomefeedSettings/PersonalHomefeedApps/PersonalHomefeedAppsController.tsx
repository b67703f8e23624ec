import { Column } from 'kits/settings-theme/themeIndex'
import { generatePath } from 'react-router'
import { AppLinksSettings } from '~/_components/AppLinks/AppLinksSettings'
import { useProfileContext } from '~/_components/Profile/ProfileContext'
import { useIsLeavingProfile } from '~/_components/Profile/useIsLeavingProfile'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { routes } from '~/navigation/routes'
import { usePersonalHomefeedAppsSettings } from './PersonalHomefeedAppsSettingsContextProvider'
import { SavePersonalHomefeedAppsButton } from './SavePersonalHomefeedAppsButton'

const title = { id: 'update_personal_homefeed_apps' }

/** Arranges the apps of one plugin. */
export function PersonalHomefeedAppsController() {
  const { form, personalApps, setPersonalApps } = usePersonalHomefeedAppsSettings()
  const isLeaving = useIsLeavingProfile()
  const { user } = useProfileContext()
  const formPath = `${generatePath(routes.profile, { userId: `${user?.id}` })}#homefeed`
  return (
    <Column gap={1} align="end">
      <RecordFields form={form} title={title} formPath={formPath} isLeaving={isLeaving} outlivesSave>
        <AppLinksSettings links={personalApps} onChange={setPersonalApps} />
      </RecordFields>
      <SavePersonalHomefeedAppsButton />
    </Column>
  )
}
