import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import type { pluginDetailsFieldsFragment } from '~/graphql/gql/generated'
import { GET_ALL_PLUGINS } from '~/graphql/gql/src/plugins/query/getAllPlugins'
import { PluginType } from '../PluginType'

/** A plugin as administrators get it. */
export type PluginDetails = pluginDetailsFieldsFragment

/** Every plugin of the tenant, for administrators. Of the earlier plugin system only the menu links still count. */
export function useAllPlugins(fetchPolicy?: WatchQueryFetchPolicy) {
  const {
    loading,
    error,
    data: answer,
  } = useQuery(GET_ALL_PLUGINS, {
    fetchPolicy,
    notifyOnNetworkStatusChange: false, // it is asked again while somebody edits what it holds
  })
  const data = useMemo(() => {
    const plugins = (answer?.getAllPlugins ?? []).filter(({ deleted }) => !deleted)
    return {
      redesignPlugins: plugins.filter(({ type, isLegacy }) => type !== PluginType.MenuLink && !isLegacy),
      menuLinkPlugins: plugins.filter(({ type }) => type === PluginType.MenuLink),
    }
  }, [answer])
  return { loading, error, data }
}
