/*
 * Reads the groups that fit the shared filters and draws them as a paged list below the filter
 * fields and the list's head. A change of a filter changes the state, and with it the query.
 */
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { useGroups } from '~/graphql/hooks/groups/groupsHooksIndex'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { FilterCreate } from './FilterCreate'
import { Group } from './Group'
import { groupTypes, useGroupMappingContext } from './GroupMappingContext'
import { ListHead } from './ListHead'

export function GroupsList() {
  const { state } = useGroupMappingContext()
  const { data: groups, loadingRefetch, refetchHeld, ...query } = useGroups(state)
  useListReloads({}, () => refetchHeld()) // the records have missed the news of an outage
  const { searchValue = '', groupTypes: chosenTypes } = state
  // Decides between two texts for an empty list: a search text or, say, three of the four types
  // means no results, otherwise there are no groups yet. The sorting doesn't count, as it hides
  // nothing.
  const isFiltered = !!searchValue || chosenTypes.length < groupTypes.length
  return (
    <>
      <FilterCreate />
      <ListHead refetch={query.refetch} loadingRefetch={loadingRefetch} />
      <PagedList
        {...query}
        entries={groups}
        filter={{ searchValue, groupTypes: chosenTypes }}
        loadingId="loading_groups"
        whenEmpty={isFiltered ? <NoItemsInList /> : <NoItemsInList labelId="no_groups_found" />}
      >
        {groups?.map((group) => (
          <Group key={group.id} group={group} />
        ))}
      </PagedList>
    </>
  )
}
