import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const CalendarDefaultViewSettings = withUpdatePluginSettingsWrapper(() => null)
