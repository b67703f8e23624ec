export { PluginType } from '../PluginType'
export { type PluginDetails, useAllPlugins } from './useAllPlugins'
export { type Plugin, usePlugins } from './usePlugins'
