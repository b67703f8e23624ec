/*
 * Stacks the toggle, the progress, the filters and the list in one room page. They take no props,
 * as each reads the context that the wrapper provides.
 */
import { RoomPage } from '~/_views/RoomViews/DashbboardPages/Pages/RoomPage'
import { withRoomTaskDashboarContextdProvider } from './Context/RoomTaskDashboardContext'
import { Filters } from './Filters'
import { Posts } from './Posts'
import { Progress } from './Progress'
import { TaskTypeToggle } from './TaskTypeToggle'

/** The tasks of the room. */
export const RoomTaskDashboard = withRoomTaskDashboarContextdProvider(function RoomTaskDashboard() {
  return (
    <RoomPage type="tasks" labelId="tasks">
      <TaskTypeToggle />
      <Progress />
      <Filters />
      <Posts />
    </RoomPage>
  )
})
