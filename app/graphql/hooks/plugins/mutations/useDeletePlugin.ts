import { DELETE_PLUGIN } from '~/graphql/gql/src/plugins/mutation/deletePlugin'
import { GET_ALL_PLUGINS } from '~/graphql/gql/src/plugins/query/getAllPlugins'
import { deleteOnce, findListed } from '~/graphql/polyfill/deleteOnce'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

interface DeletePluginOptions {
  pluginId: number
  onDeleted?: () => void
}

/** The list shows no plugin that the answer marks as deleted, and where that got lost it is read again. */
export function useDeletePlugin({ pluginId, onDeleted }: DeletePluginOptions) {
  const [deletePlugin, state] = useChange((client) =>
    deleteOnce(client, `plugin ${pluginId}`, {
      send: () => sendChange(client, DELETE_PLUGIN, { pluginId }),
      find: () => findListed(client, GET_ALL_PLUGINS, pluginId),
      onGone: onDeleted,
    }),
  )
  return { deletePlugin, ...state }
}
