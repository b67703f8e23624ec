/*
 * Lists the tasks of the context with a way to load more, and puts `NoTasks` in place of an empty
 * list. When an opened task is closed, the rows are read again, so one that no longer fits the
 * filters can leave.
 */
import { useCallback } from 'react'
import { GlidingRows } from '~/_components/ListItems/GlidingRows'
import { PagedList } from '~/_components/PagedList/PagedList'
import { TaskListItem } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useRoomTaskDashboardContext } from '../Context/RoomTaskDashboardContext'
import { NoTasks } from './NoTasks'

export function Posts() {
  // `list` keeps the filters and setters too, and all of it is spread into `PagedList`. While
  // `posts` is undefined, `GlidingRows` gets an empty list of ids.
  const { posts, onFetchMore, refetchHeld, ...list } = useRoomTaskDashboardContext()
  const readAgain = useCallback(() => void refetchHeld().catch(() => {}), [refetchHeld]) // the list tells of it
  return (
    <Section>
      <PagedList
        {...list}
        entries={posts}
        fetchMore={onFetchMore}
        moreId="load_more_tasks"
        loadingId="loading_tasks"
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
