import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const RouteLinkRoomMemberExportSettings = withUpdatePluginSettingsWrapper(() => null)
