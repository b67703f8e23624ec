import { ProfileFieldFilterModalBody } from '~/_components/Modals/modalBodies/ProfileFieldFilterModalBody/ProfileFieldFilterModalBody'
import { useTrainingDashboardContext } from './Context/TrainingDashboardContext'

/** Filters the learners of the training dashboard around by their profiles. */
export default function TrainingDashboardLearnersBody() {
  return <ProfileFieldFilterModalBody {...useTrainingDashboardContext().dialog} />
}
