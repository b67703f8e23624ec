import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const KeywordSearchSettings = withUpdatePluginSettingsWrapper(() => null)
