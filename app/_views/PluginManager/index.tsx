import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function PluginManager() {
  return <ScreenTitle id="plugin_manager" defaultText="Plugin manager" />
}
