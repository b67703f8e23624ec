import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const HeaderLeftLogoSettings = withUpdatePluginSettingsWrapper(() => null)
