import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const CustomLikeIconSettings = withUpdatePluginSettingsWrapper(() => null)
