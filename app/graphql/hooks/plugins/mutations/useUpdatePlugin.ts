import type { CreatePluginInput } from '~/graphql/gql/generated'
import { UPDATE_PLUGIN } from '~/graphql/gql/src/plugins/mutation/updatePlugin'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { usePluginInput } from './usePluginInput'

export function useUpdatePlugin({ pluginId }: { pluginId: number }) {
  const toInput = usePluginInput()
  const [updatePlugin, state] = useChange((client, plugin: CreatePluginInput) =>
    sendChange(client, UPDATE_PLUGIN, { input: { pluginId, ...toInput(plugin) } }),
  )
  return { updatePlugin, ...state }
}
