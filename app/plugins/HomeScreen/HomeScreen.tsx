import { PluginPage } from './PluginPage'
import { useHomeScreenPlugin } from './useHomeScreenPlugin'

/** The outside page that a tenant shows in place of the home page. */
export const HomeScreen = () => (
  <PluginPage plugins={useHomeScreenPlugin().data} addressMissing="Invalid HomeScreen Url" />
)
