import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const UGCReportingSettings = withUpdatePluginSettingsWrapper(() => null)
