import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { SettingsTab } from '~/_components/Profile/SettingsTab'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { Translate } from '~/_translate/Translate'
import { usePersonalHomefeedApps } from '~/graphql/hooks/plugins/query/usePersonalHomefeedApps'
import { PersonalHomefeedAppsController } from './PersonalHomefeedAppsController'
import { PersonalHomefeedAppsSettingsContextProvider } from './PersonalHomefeedAppsSettingsContextProvider'

/** The apps above the home feed of the signed-in member, who arranges them. */
export function PersonalHomefeedApps() {
  const { data, error, refetch } = usePersonalHomefeedApps({ fetchPolicy: 'cache-and-network' })
  const failedRead = useTryAgain(error, refetch)
  if (!data.length && !failedRead.failure) return null
  return (
    <ErrorBoundary>
      <SettingsTab title={<Translate id="update_personal_homefeed_apps" />}>
        {data.length ? (
          data.map((plugin) => (
            <PersonalHomefeedAppsSettingsContextProvider key={plugin.id} plugin={plugin}>
              <PersonalHomefeedAppsController />
            </PersonalHomefeedAppsSettingsContextProvider>
          ))
        ) : (
          <FailedRead {...failedRead} />
        )}
      </SettingsTab>
    </ErrorBoundary>
  )
}
