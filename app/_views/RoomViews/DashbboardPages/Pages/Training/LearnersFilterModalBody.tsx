import { ProfileFieldFilterModalBody } from '~/_components/Modals/modalBodies/ProfileFieldFilterModalBody/ProfileFieldFilterModalBody'
import { useTrainingContext } from './Context/TrainingContext'

/** Filters the learners of the room's page around by their profiles. */
export default function LearnersFilterModalBody() {
  return <ProfileFieldFilterModalBody {...useTrainingContext().dialog} />
}
