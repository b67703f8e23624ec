import { AppLinksSettings } from '~/_components/AppLinks/AppLinksSettings'
import { type AppLinkEntry, appLinkEntriesOf, linkIdOf } from '~/_components/AppLinks/appLinkEntries'
import { mergeAppLinks } from '~/_components/AppLinks/mergeAppLinks'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

/** The apps that members get above their home feed, and which of them they can't take out of their own lists. */
function HomeFeedAppsEditor() {
  const { options, setOption } = usePluginSettings()!
  const change = (update: (before: AppLinkEntry[]) => AppLinkEntry[]) => setOption({ value: update })
  return (
    <AppLinksSettings
      links={options}
      lockLinks={false}
      // those that stay keep what is stored of them
      onChange={(links) =>
        change((before) => links.map((link) => before.find((each) => linkIdOf(each) === linkIdOf(link)) ?? link))
      }
      onToggleAdminLock={(id) =>
        change((before) =>
          before.map((each) => (linkIdOf(each) === id ? { ...each, adminLocked: !(each.adminLocked ?? true) } : each)),
        )
      }
    />
  )
}

export const HomeFeedAppsSettings = withUpdatePluginSettingsWrapper(HomeFeedAppsEditor, appLinkEntriesOf, {
  merge: { options: mergeAppLinks },
})
