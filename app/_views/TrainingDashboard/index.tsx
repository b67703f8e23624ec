import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function TrainingDashboard() {
  return <ScreenTitle id="training" defaultText="Training" />
}
