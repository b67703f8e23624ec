import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const InjectableScriptSettings = withUpdatePluginSettingsWrapper(() => null)
