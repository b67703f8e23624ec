import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import { GET_ALL_PLUGINS } from '~/graphql/gql/src/plugins/query/getAllPlugins'
import { withoutNulls } from '~/graphql/polyfill/withoutNulls'
import { PluginType } from '../PluginType'

/** Every plugin of the tenant, for administrators. Of the earlier plugin system only the menu links still count. */
export function useAllPlugins() {
  const { loading, error, data: answer } = useQuery(GET_ALL_PLUGINS)
  const data = useMemo(() => {
    const plugins = withoutNulls(answer?.getAllPlugins).filter(({ deleted }) => !deleted)
    return {
      redesignPlugins: plugins.filter(({ type, isLegacy }) => type !== PluginType.MenuLink && !isLegacy),
      menuLinkPlugins: plugins.filter(({ type }) => type === PluginType.MenuLink),
    }
  }, [answer])
  return { loading, error, data }
}
