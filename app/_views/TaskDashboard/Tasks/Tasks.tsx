/*
 * Shows the list that the context holds, page by page, or a message when it is empty. Tasks takes
 * entries and paging from the context and gives each row a way to read the list anew, while
 * NoTasks picks the message from the filters that are set.
 */
import { useCallback } from 'react'
import { GlidingRows } from '~/_components/ListItems/GlidingRows'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useTaskDashboardContext } from '../Context/TaskDashboardContext'
import { hasTeamFilter } from '../Context/taskOptions'
import { ListItem } from './ListItem'

/** Says what is missing: that nothing was found only to those who have looked for something. */
function NoTasks() {
  const { taskToggleType, searchValue, searchValues, statusValue, priorityValue, onlyMyTeam } =
    useTaskDashboardContext()
  const isOfMembers = taskToggleType === 'myTeamByMember'
  // Checked first, so this message wins even when a search text or another filter is set as well.
  if (onlyMyTeam && hasTeamFilter(taskToggleType))
    return <NoItemsInList labelId="no_tasks_in_team" defaultText="No such tasks in your team" />
  // For members the profile search values count, for tasks priority and status. Status
  // 'incomplete' does not count as a filter: with priority 'all' and no search text it falls
  // through to no_open_tasks below.
  const isFiltered = isOfMembers
    ? Object.values(searchValues).some(Boolean)
    : priorityValue !== 'all' || statusValue === 'completed'
  if (searchValue || isFiltered) return <NoItemsInList />
  if (isOfMembers) return <NoItemsInList labelId="no_team_members" defaultText="Nobody reports to you yet" />
  if (statusValue === 'incomplete') return <NoItemsInList labelId="no_open_tasks" defaultText="No open tasks" />
  return <NoItemsInList labelId="no_content_task_dashboard" />
}

/** The chosen list. */
export function Tasks() {
  // What is taken out here is passed on under another name or wrapped; the rest of the context
  // reaches PagedList through the spread.
  const { taskToggleType, data, onFetchMore, refetchHeld, ...list } = useTaskDashboardContext()
  const isOfMembers = taskToggleType === 'myTeamByMember'
  // Stays the same function while refetchHeld does, which lets the memoised rows skip renders. The
  // empty catch keeps a failed read from becoming an unhandled rejection.
  const readAgain = useCallback(() => void refetchHeld().catch(() => {}), [refetchHeld]) // the list tells of it
  return (
    <Section>
      <PagedList
        key={taskToggleType} // another list is no filter
        {...list}
        entries={data}
        fetchMore={onFetchMore}
        moreId={isOfMembers ? 'load_more_members' : 'load_more_tasks'}
        loadingId={isOfMembers ? 'loading_members' : 'loading'}
        whenEmpty={<NoTasks />}
      >
        <GlidingRows ids={data?.map(({ id }) => id) ?? []}>
          {data?.map((row) => (
            <ListItem key={row.id} row={row} readAgain={readAgain} />
          ))}
        </GlidingRows>
      </PagedList>
    </Section>
  )
}
