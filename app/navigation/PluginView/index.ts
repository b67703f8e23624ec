export { PluginView } from './PluginView'
