import { useSettled } from 'kits/react-tools/useSettled'
import { useState } from 'react'
import type { ProfileFieldFilterProps } from '~/_components/Modals/modalBodies/ProfileFieldFilterModalBody/ProfileFieldFilterContext'
import type { ProfileFieldOption } from '~/graphql/hooks/forms/query/useProfileFieldsDropdownOptions'

/** The lists take it as it is. */
export type TrainingFilterType = 'all' | 'incomplete' | 'complete'

/** What a list of learners is filtered by, for the screen around it and the dialog that chooses fields of the profile. */
export function useLearnerFilters() {
  const [query, onKeywordChange] = useState('')
  const [completeness, onSetType] = useState<TrainingFilterType>('all')
  const [selectedFields, onFieldsChange] = useState<ProfileFieldOption[]>([])
  const [searchValues, onSearchValuesChange] = useState<Record<string, string>>({})
  const dialog: ProfileFieldFilterProps = {
    initialSelectedFields: selectedFields,
    initialSearchValues: searchValues,
    onFieldsChange,
    onSearchValuesChange,
  }
  return {
    /** As the lists take them. The dialog hands over each key. */
    filters: { query, completeness, fieldFilters: useSettled(searchValues, 800) },
    selectedFieldsCount: selectedFields.length,
    onKeywordChange,
    onSetType,
    dialog,
  }
}
