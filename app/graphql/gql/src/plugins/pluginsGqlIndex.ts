export { PLUGIN_DETAILS_FIELDS } from './fragments/pluginDetailsFields'
export { GET_ALL_PLUGINS } from './query/getAllPlugins'
export { GET_PLUGINS } from './query/getPlugins'
