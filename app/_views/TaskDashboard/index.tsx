import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function TaskDashboard() {
  return <ScreenTitle id="tasks" defaultText="Tasks" />
}
