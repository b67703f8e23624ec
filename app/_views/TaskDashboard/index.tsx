/*
 * Puts the task dashboard together. The wrapper places the context's provider around the screen,
 * so the toggle and the filters can change what the list reads without passing props to each
 * other.
 */
import { DashboardScreen } from '~/_components/SharedDashboardComponents/DashboardScreen'
import { useTaskDashboardContext, withTaskDashboardContextProvider } from './Context/TaskDashboardContext'
import { Filters } from './Filters/Filters'
import { Tasks } from './Tasks/Tasks'
import { TaskTypeToggle } from './TaskTypeToggle'

export default withTaskDashboardContextProvider(function TaskDashboard() {
  const { taskToggleType } = useTaskDashboardContext()
  return (
    <DashboardScreen type="tasks" labelId="tasks" view={taskToggleType}>
      <TaskTypeToggle />
      <Filters />
      <Tasks />
    </DashboardScreen>
  )
})
