export { DefaultPluginSettings } from './DefaultPluginSettings'
export { pluginTypeToPluginSettingsMaps } from './pluginTypeToPluginSettingsMaps'
