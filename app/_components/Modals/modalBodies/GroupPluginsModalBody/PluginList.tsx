/*
 * Keeps the filter text for a group's plugins, queries with it and shows the plugins found in a
 * LinkList.
 */
import { useState } from 'react'
import { useGroupPlugins } from '~/graphql/hooks/groups/groupsHooksIndex'
import { LinkList } from '../GroupLinks/LinkList'
import { PluginItem } from './PluginItem'

interface PluginListProps {
  groupId: number
  /**
   * Shown in place of the number of loaded entries, so it doesn't follow the filter: with 12 given
   * and 3 found, it still reads 12.
   */
  pluginCount: number
}

export function PluginList({ groupId, pluginCount }: PluginListProps) {
  const [searchValue, setSearchValue] = useState('')
  const { data: plugins, ...query } = useGroupPlugins({ groupId, searchValue })
  return (
    <LinkList
      {...query}
      entries={plugins}
      searchValue={searchValue}
      onSearchValueChange={setSearchValue}
      count={pluginCount}
      countId="smart_plugins"
      loadingId="loading_plugins"
      emptyId="no_plugins_found"
    >
      {plugins?.map((plugin) => (
        <PluginItem key={plugin.id} plugin={plugin} />
      ))}
    </LinkList>
  )
}
