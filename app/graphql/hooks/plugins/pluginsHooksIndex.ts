export { useCreatePlugin } from './mutations/useCreatePlugin'
export { useDeletePlugin } from './mutations/useDeletePlugin'
export { useSetPluginActive } from './mutations/useSetPluginActive'
export { useSetPluginInactive } from './mutations/useSetPluginInactive'
export { useUpdatePlugin } from './mutations/useUpdatePlugin'
export {
  type Plugin,
  type PluginDetails,
  PluginType,
  useAllPlugins,
  usePlugins,
} from './query/pluginsQueryHooksIndex'
