import { DELETE_PLUGIN } from '~/graphql/gql/src/plugins/mutation/deletePlugin'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useDeletePlugin({ pluginId }: { pluginId: number }) {
  const [deletePlugin, state] = useChange((client) => sendChange(client, DELETE_PLUGIN, { pluginId }))
  return { deletePlugin, ...state }
}
