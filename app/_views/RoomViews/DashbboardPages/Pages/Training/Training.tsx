import { RoomPage } from '../RoomPage'
import { Learners } from './Components/Learners'
import { Progress } from './Components/Progress'
import { withTrainingContextProvider } from './Context/TrainingContext'

/** How far those who learn in the room have come. */
export const Training = withTrainingContextProvider(function Training() {
  return (
    <RoomPage type="training" labelId="training">
      <Progress />
      <Learners />
    </RoomPage>
  )
})
