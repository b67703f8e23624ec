import { T6 } from 'kits/settings-theme/themeIndex'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const RouteLinkRoomMemberExportSettings = withUpdatePluginSettingsWrapper(() => <T6>No settings</T6>)
