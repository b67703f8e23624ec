import { ProfileFieldFilterModalBody } from '~/_components/Modals/modalBodies/ProfileFieldFilterModalBody/ProfileFieldFilterModalBody'
import { useTrainingDashboardContext } from './Context/TrainingDashboardContext'

/** Filters the learners of the training dashboard around by their profiles. */
export default function TrainingDashboardLearnersBody() {
  const { selectedFields, searchValues, onFieldsChange, onSearchValuesChange } = useTrainingDashboardContext()
  return (
    <ProfileFieldFilterModalBody
      initialSelectedFields={selectedFields}
      initialSearchValues={searchValues}
      onFieldsChange={onFieldsChange}
      onSearchValuesChange={onSearchValuesChange}
    />
  )
}
