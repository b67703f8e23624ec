export { PluginType } from './PluginType'
export { type Plugin, usePlugins } from './query/usePlugins'
