import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const TermsAndConditionsSettings = withUpdatePluginSettingsWrapper(() => null)
