import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const HomeFeedAppsSettings = withUpdatePluginSettingsWrapper(() => null)
