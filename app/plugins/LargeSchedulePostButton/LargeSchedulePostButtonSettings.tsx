import { T6 } from 'kits/settings-theme/themeIndex'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const LargeSchedulePostButtonSettings = withUpdatePluginSettingsWrapper(() => <T6>N/A</T6>)
