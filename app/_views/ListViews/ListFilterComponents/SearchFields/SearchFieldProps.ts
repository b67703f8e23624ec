import type { ExtraFieldProps, SearchFieldValue, SearchFieldValues } from '~/_components/Search/SearchContext'
import type { SearchField } from '~/_views/ListViews/Context/searchForms'

export interface SearchFieldProps extends Omit<SearchField, 'label'> {
  label: string
  /** The values of all fields, by name. */
  activeFields: SearchFieldValues
  /** What stands in the pickers, by the name of the field. */
  extraFieldProps: ExtraFieldProps
  /** Gets the whole new value of the field. */
  onChange: (change: { name: string; value: SearchFieldValue }) => void
}
