import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const HomeBlurbSettings = withUpdatePluginSettingsWrapper(() => null)
