import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { isShallowEqual } from 'kits/react-tools/isShallowEqual'
import { useKept } from 'kits/react-tools/useKept'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'
import { useEffect, useRef } from 'react'
import { appLinkEntriesOf, findAppLinks } from '~/_components/AppLinks/appLinkEntries'
import { TileRowLoader } from '~/_components/AppLinks/TileRow'
import { Translate } from '~/_translate/Translate'
import { useAllMenuLinks } from '~/graphql/hooks/menu'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { usePersonalHomefeedApps } from '~/graphql/hooks/plugins/query/usePersonalHomefeedApps'
import { AppLinks } from './AppLinks'

const Heading = styled(T4)({ marginBottom: '0.5rem' })

/**
 * The member's apps above the home feed. It must not jump when they come: those known from before stay until the answer,
 * and at first there is room for as many as this device has shown last, or else as the plugins bring.
 */
export function HomeFeedApps() {
  const { loading, error, data, refetch } = usePersonalHomefeedApps({ fetchPolicy: 'cache-and-network' })
  const menu = useAllMenuLinks()
  const offered = usePlugins({ type: PluginType.HomeFeedApps })
  const plugins = useKept(offered.data)
  const known = useRef(plugins)
  useEffect(() => {
    if (plugins === known.current) return
    known.current = plugins // an administrator has changed what there is
    refetch().catch(() => {}) // the apps from before stay
  }, [plugins, refetch])

  const isMenuAwaited = menu.loading && !menu.data.menuLinks.length
  const isAwaited = isMenuAwaited || (loading && !data.length)
  const counts = (isAwaited ? plugins : data).map(({ typeSpecificProps }) => {
    const entries = appLinkEntriesOf(typeSpecificProps)
    return isMenuAwaited ? entries.length : findAppLinks(entries, menu.data.menuLinksMap).length
  })
  const [lastCounts, setLastCounts] = useLocalStorage<number[]>(LocalStorageKey.homeFeedAppCounts, [])
  useEffect(() => {
    if (!isAwaited && !error && !isShallowEqual(counts, lastCounts)) setLastCounts(counts)
  })

  const mayCome = offered.loading || plugins.length > 0
  const expected = mayCome && lastCounts.length ? lastCounts : counts
  const rows = isAwaited
    ? // biome-ignore lint/suspicious/noArrayIndexKey: they have nothing else
      expected.map((count, index) => <TileRowLoader key={index} count={count} />)
    : data.map(({ id, typeSpecificProps }) => <AppLinks key={id} links={appLinkEntriesOf(typeSpecificProps)} />)
  if (!rows.length) return null
  return (
    <ErrorBoundary>
      {rows.map((row) => (
        <section key={row.key}>
          <Heading as="h2">
            <Translate id="my_apps" />
          </Heading>
          {row}
        </section>
      ))}
      <Heading as="h2">
        <Translate id="feed" />
      </Heading>
    </ErrorBoundary>
  )
}
