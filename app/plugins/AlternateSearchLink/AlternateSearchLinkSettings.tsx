import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const AlternateSearchLinkSettings = withUpdatePluginSettingsWrapper(() => null)
