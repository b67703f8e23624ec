import { useApolloClient } from '@apollo/client/react'
import { useLoadAnew } from 'kits/react-tools/useLoadAnew'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useCallback, useEffect, useState } from 'react'
import { GET_ALL_PLUGINS } from '~/graphql/gql/src/plugins/query/getAllPlugins'
import { useAllPlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { usePluginNews } from '~/graphql/hooks/plugins/subscriptions/usePluginNews'
import { readAnew } from '~/graphql/polyfill/readAnew'

/** All plugins of the tenant, as the server has them: colleagues change them, too. */
export function usePluginLists() {
  const client = useApolloClient()
  const { loading, error, data } = useAllPlugins('cache-and-network')
  const { enqueueError } = useErrorSnackbar()
  const read = useCallback(() => readAnew(client, { query: GET_ALL_PLUGINS, variables: {} }), [client])
  usePluginNews(useLoadAnew(read))

  const [hasCome, setHasCome] = useState(false)
  if (!hasCome && (data.menuLinkPlugins.length || data.redesignPlugins.length || (!loading && !error))) setHasCome(true)
  useEffect(() => {
    if (error && hasCome) enqueueError(error) // an earlier list stays
  }, [error, hasCome, enqueueError])
  return { ...data, hasCome, error, read }
}
