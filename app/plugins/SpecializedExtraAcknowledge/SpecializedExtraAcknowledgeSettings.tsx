import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'
import { TargetSettings } from '~/plugins/PostTargeting/TargetSettings'

export const SpecializedExtraAcknowledgeSettings = withUpdatePluginSettingsWrapper(TargetSettings)
