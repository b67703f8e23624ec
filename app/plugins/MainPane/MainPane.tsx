import { PluginPage } from '~/plugins/HomeScreen/PluginPage'
import { useMainPanePlugin } from './useMainPanePlugin'

/** The outside page that a tenant shows in place of the home screen, its list included. */
export const MainPane = () => <PluginPage plugins={useMainPanePlugin().data} addressMissing="Invalid MainPane URL" />
