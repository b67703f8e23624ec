import { useHelpDeskDashboardEditContext } from '../HelpDeskDashboardEditContext'
import { CustomFieldsMapsEditMode } from './CustomFieldsMapsEditMode'
import { CustomFieldsMapsViewMode } from './CustomFieldsMapsViewMode'

/** The tickets by the fields that the room has chosen. */
export const CustomFieldsMaps = () =>
  useHelpDeskDashboardEditContext().editMode ? <CustomFieldsMapsEditMode /> : <CustomFieldsMapsViewMode />
