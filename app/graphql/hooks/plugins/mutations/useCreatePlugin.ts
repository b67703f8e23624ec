import type { CreatePluginInput } from '~/graphql/gql/generated'
import { CREATE_PLUGIN } from '~/graphql/gql/src/plugins/mutation/createPlugin'
import { UPDATE_PLUGIN } from '~/graphql/gql/src/plugins/mutation/updatePlugin'
import { GET_ALL_PLUGINS } from '~/graphql/gql/src/plugins/query/getAllPlugins'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readFresh, readList, useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { usePluginInput } from './usePluginInput'

export function useCreatePlugin() {
  const toInput = usePluginInput()
  const createOnce = useCreateOnce(
    readFresh(readList(GET_ALL_PLUGINS)),
    ({ type, label, deleted }, sent: CreatePluginInput) =>
      !deleted && (type ?? '') === (sent.type ?? '') && (label ?? '') === (sent.label ?? ''),
  )
  const [createPlugin, state] = useChange(async (client, plugin: CreatePluginInput) => {
    const input = toInput(plugin)
    const created = await createOnce(
      plugin,
      () => sendChange(client, CREATE_PLUGIN, { input }),
      ({ id: pluginId }) => sendChange(client, UPDATE_PLUGIN, { input: { pluginId, ...input } }),
    )
    client.cache.updateQuery({ query: GET_ALL_PLUGINS }, (list) => {
      const others = list?.getAllPlugins?.filter((plugin) => plugin?.id !== created.id) // its news may have been faster
      return list && { getAllPlugins: [...(others ?? []), created] }
    })
    void readAnew(client, { query: GET_ALL_PLUGINS, variables: {} }).catch(() => {}) // nobody waits for the list
    return created
  })
  return { createPlugin, ...state }
}
