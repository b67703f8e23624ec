/*
 * Ties the profile filter modal to the task dashboard: the fields and search values held in the
 * context are its starting point, and changes go back through the context's two callbacks.
 */
import { ProfileFieldFilterModalBody } from '~/_components/Modals/modalBodies/ProfileFieldFilterModalBody/ProfileFieldFilterModalBody'
import { useTaskDashboardContext } from './Context/TaskDashboardContext'

/** Filters the members of the task dashboard around by their profiles. */
export default function TaskUserFilterModalBody() {
  const { selectedFields, searchValues, onFieldsChange, onSearchValuesChange } = useTaskDashboardContext()
  return (
    <ProfileFieldFilterModalBody
      initialSelectedFields={selectedFields}
      initialSearchValues={searchValues}
      onFieldsChange={onFieldsChange}
      onSearchValuesChange={onSearchValuesChange}
    />
  )
}
