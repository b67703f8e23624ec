import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import type { GetPluginsQuery } from '~/graphql/gql/generated'
import { GET_PLUGINS } from '~/graphql/gql/src/plugins/pluginsGqlIndex'
import type { PluginType } from '../PluginType'

export type Plugin = NonNullable<GetPluginsQuery['getPlugins']>[number]

/** The plugins of one type that are for the member. All who ask share one answer. */
export function usePlugins({ type }: { type?: PluginType }) {
  const { loading, error, data: answer, refetch } = useQuery(GET_PLUGINS)
  const data = useMemo(() => (answer?.getPlugins ?? []).filter((plugin) => plugin.type === type), [answer, type])
  return { loading, error, data, refetch, isPluginActive: data.length > 0 }
}
