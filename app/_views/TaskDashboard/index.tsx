import { DashboardScreen } from '~/_components/SharedDashboardComponents/DashboardScreen'
import { withTaskDashboardContextProvider } from './Context/TaskDashboardContext'
import { Filters } from './Filters/Filters'
import { Tasks } from './Tasks/Tasks'
import { TaskTypeToggle } from './TaskTypeToggle'

export default withTaskDashboardContextProvider(function TaskDashboard() {
  return (
    <DashboardScreen type="tasks" labelId="tasks">
      <TaskTypeToggle />
      <Filters />
      <Tasks />
    </DashboardScreen>
  )
})
