export { PluginType } from '../PluginType'
export { useAllPlugins } from './useAllPlugins'
export { type Plugin, usePlugins } from './usePlugins'
