import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { KeywordSearchListItemType } from './KeywordSearchListItemType'

/** Whether the header searches at once, over every screen, and how the results look. */
export function useKeywordSearch() {
  const { isPluginActive, data } = usePlugins({ type: PluginType.KeywordSearch })
  const listItemType: KeywordSearchListItemType =
    data[0]?.typeSpecificProps?.listItemType ?? KeywordSearchListItemType.minimal
  return { isActive: isPluginActive, listItemType }
}
