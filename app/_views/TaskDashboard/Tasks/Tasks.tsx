import { useCallback } from 'react'
import { GlidingRows } from '~/_components/ListItems/GlidingRows'
import { PagedList } from '~/_components/PagedList/PagedList'
import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useTaskDashboardContext } from '../Context/TaskDashboardContext'
import { ListItem } from './ListItem'
import { NoTasks } from './NoTasks'

/** The chosen list. */
export function Tasks() {
  const { taskToggleType, filterString, data, onFetchMore, refetchHeld, ...list } = useTaskDashboardContext()
  const isOfMembers = taskToggleType === 'myTeamByMember'
  const readAgain = useCallback(() => void refetchHeld().catch(() => {}), [refetchHeld]) // the list tells of it
  return (
    <Section>
      <PagedList
        key={`${taskToggleType} ${filterString}`} // or a page that failed to come would be told of in the next list
        {...list}
        entries={data}
        fetchMore={onFetchMore}
        moreId={isOfMembers ? 'load_more_members' : 'load_more_tasks'}
        loadingId={isOfMembers ? 'loading_members' : 'loading_tasks'}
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
