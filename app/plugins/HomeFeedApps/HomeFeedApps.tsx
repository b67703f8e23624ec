import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { useKept } from 'kits/react-tools/useKept'
import { T4 } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef } from 'react'
import { appLinkEntriesOf } from '~/_components/AppLinks/appLinkEntries'
import { Translate } from '~/_translate/Translate'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { usePersonalHomefeedApps } from '~/graphql/hooks/plugins/query/usePersonalHomefeedApps'
import { AppLinks } from './AppLinks'

/**
 * The member's apps above the home feed. It must not jump when they come: those known from before stay until the answer,
 * and at first the plugins tell how much room they need.
 */
export function HomeFeedApps() {
  const { loading, data, refetch } = usePersonalHomefeedApps({ fetchPolicy: 'cache-and-network' })
  const plugins = useKept(usePlugins({ type: PluginType.HomeFeedApps }).data)
  const known = useRef(plugins)
  useEffect(() => {
    if (plugins === known.current) return
    known.current = plugins // an administrator has changed what there is
    refetch().catch(() => {}) // the apps from before stay
  }, [plugins, refetch])
  const isFirstAnswerDue = loading && !data.length
  const lists = isFirstAnswerDue ? plugins : data
  if (!lists.length) return null
  return (
    <ErrorBoundary>
      {lists.map(({ id, typeSpecificProps }) => (
        <section key={id}>
          <T4 as="h2">
            <Translate id="my_apps" />
          </T4>
          <AppLinks links={appLinkEntriesOf(typeSpecificProps)} isLoading={isFirstAnswerDue} />
        </section>
      ))}
      <T4 as="h2" style={{ marginBottom: '0.5rem' }}>
        <Translate id="feed" />
      </T4>
    </ErrorBoundary>
  )
}
