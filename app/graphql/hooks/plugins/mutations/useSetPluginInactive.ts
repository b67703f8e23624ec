import { SET_PLUGIN_INACTIVE } from '~/graphql/gql/src/plugins/mutation/setPluginInactive'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { showActive } from './showActive'

export function useSetPluginInactive({ pluginId }: { pluginId: number }) {
  const [setPluginInactive, state] = useChange((client) =>
    sendChange(client, SET_PLUGIN_INACTIVE, { pluginId }, showActive(pluginId, false)),
  )
  return { setPluginInactive, ...state }
}
