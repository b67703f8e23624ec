export { type Plugin, PluginType, useAllPlugins, usePlugins } from './query/pluginsQueryHooksIndex'
