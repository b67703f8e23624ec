import { SET_PLUGIN_ACTIVE } from '~/graphql/gql/src/plugins/mutation/setPluginActive'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { showActive } from './showActive'

export function useSetPluginActive({ pluginId }: { pluginId: number }) {
  const [setPluginActive, state] = useChange((client) =>
    sendChange(client, SET_PLUGIN_ACTIVE, { pluginId }, showActive(pluginId, true)),
  )
  return { setPluginActive, ...state }
}
