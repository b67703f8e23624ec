/*
 * Lists the tasks that the context holds and chooses the remark that stands in place of an empty
 * list. Closing an opened task calls `refetchHeld`, so that a change made there shows in the rows.
 */
import { useCallback } from 'react'
import { GlidingRows } from '~/_components/ListItems/GlidingRows'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { TaskListItem } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useRoomTaskDashboardContext } from './Context/RoomTaskDashboardContext'
import { DEFAULT_INITIAL_STATE } from './Context/roomTaskState'

/** Says what is missing: that nothing was found only to those who have looked for something. */
function NoTasks() {
  const { status, priority, folder, searchValue } = useRoomTaskDashboardContext()
  const isOfOpenTasks = status === DEFAULT_INITIAL_STATE.status
  // At the start the status is "not started||in progress" and nothing else narrows, so this is
  // falsy and "No open tasks" follows. With priority "High" it is true, whatever the status. The
  // toggle and the order don't count as filters here.
  const isFiltered = searchValue || priority !== 'all' || folder !== 'all' || (status !== 'all' && !isOfOpenTasks)
  if (isFiltered) return <NoItemsInList />
  if (isOfOpenTasks) return <NoItemsInList labelId="no_open_tasks" defaultText="No open tasks" />
  return <NoItemsInList labelId="no_content_task_dashboard" />
}

export function Posts() {
  const { posts, onFetchMore, refetchHeld, ...list } = useRoomTaskDashboardContext()
  const { status, priority, folder, searchValue } = list
  // Without the catch a failed read would be an unhandled rejection. The callback stays the same
  // as long as `refetchHeld` does.
  const readAgain = useCallback(() => void refetchHeld().catch(() => {}), [refetchHeld]) // the list tells of it
  return (
    <Section>
      <PagedList
        {...list}
        entries={posts}
        filter={{ status, priority, folder, searchValue }}
        fetchMore={onFetchMore}
        moreId="load_more_tasks"
        loadingId="loading"
        whenEmpty={<NoTasks />}
      >
        <GlidingRows ids={posts?.map(({ id }) => id) ?? []}>
          {posts?.map((post) => (
            <div key={post.id}>
              <TaskListItem {...post} onClose={readAgain} />
            </div>
          ))}
        </GlidingRows>
      </PagedList>
    </Section>
  )
}
