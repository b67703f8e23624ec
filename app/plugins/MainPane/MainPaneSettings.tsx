import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const MainPaneSettings = withUpdatePluginSettingsWrapper(() => null)
