import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const HomeScreenSettings = withUpdatePluginSettingsWrapper(() => null)
