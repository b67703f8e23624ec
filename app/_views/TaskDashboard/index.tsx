import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'
import { withTaskDashboardContextProvider } from './Context/TaskDashboardContext'

export default withTaskDashboardContextProvider(function TaskDashboard() {
  return <ScreenTitle id="tasks" defaultText="Tasks" />
})
