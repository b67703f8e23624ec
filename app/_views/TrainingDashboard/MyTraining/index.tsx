import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function MyTrainingDashboard() {
  return <ScreenTitle id="my_training" defaultText="My training" />
}
