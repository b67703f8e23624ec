import { ProgressBar } from '~/_components/ProgressBar/ProgressBar'
import { NoContent, Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useRoomTaskDashboardContext } from './Context/RoomTaskDashboardContext'

/** How many of the room's tasks are done. Only an answer can say that there are none. */
export function Progress() {
  const { progress, isOpening } = useRoomTaskDashboardContext()
  if (!progress && !isOpening) return null // the list says why
  if (progress && !progress.totalTasks) return <NoContent language="no_content_task_dashboard" />
  return (
    <Section>
      <ProgressBar
        completed={progress?.completedTasks ?? 0}
        total={progress?.totalTasks ?? 0}
        labelId="smart_tasks_completed"
        padded
      />
    </Section>
  )
}
