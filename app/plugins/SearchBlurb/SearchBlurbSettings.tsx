import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const SearchBlurbSettings = withUpdatePluginSettingsWrapper(() => null)
