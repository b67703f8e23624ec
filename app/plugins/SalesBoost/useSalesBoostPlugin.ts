import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

/** The type of the forms of sales listings. */
export const PROPERTY_SALES = 'property_sales'

/** Whether the open post is a sales listing, and the tenant has presentations of those. */
export function useSalesBoostPlugin() {
  const { isPluginActive } = usePlugins({ type: PluginType.SalesBoost })
  const isListing = usePostContextState(({ saved }) => saved?.form?.type === PROPERTY_SALES)
  return { isSalesBoostPluginActive: isPluginActive && isListing }
}
