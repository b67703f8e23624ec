import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const MenuLinkSettings = withUpdatePluginSettingsWrapper(() => null)
