import type { CreatePluginInput } from '~/graphql/gql/generated'
import { CREATE_PLUGIN } from '~/graphql/gql/src/plugins/mutation/createPlugin'
import { GET_ALL_PLUGINS } from '~/graphql/gql/src/plugins/query/getAllPlugins'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { usePluginInput } from './usePluginInput'

export function useCreatePlugin() {
  const toInput = usePluginInput()
  const [createPlugin, state] = useChange(async (client, plugin: CreatePluginInput) => {
    const created = await sendChange(client, CREATE_PLUGIN, { input: toInput(plugin) })
    client.cache.updateQuery({ query: GET_ALL_PLUGINS }, (list) => {
      const others = list?.getAllPlugins?.filter((plugin) => plugin?.id !== created.id) // its news may have been faster
      return list && { getAllPlugins: [...(others ?? []), created] }
    })
    void readAnew(client, { query: GET_ALL_PLUGINS, variables: {} }).catch(() => {}) // nobody waits for the list
    return created
  })
  return { createPlugin, ...state }
}
