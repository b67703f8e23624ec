import { formatDisplayText } from 'kits/content/formatDisplayText'
import { Select } from 'kits/form-controls/formControlsIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { getFieldOptions } from '~/_components/Search/SearchContext'
import type { SearchFieldProps } from '../SearchFieldProps'

/** Its options stand as they do where posts are written. */
export const DropdownField = ({ name, label, values, activeFields, onChange }: SearchFieldProps) => (
  <Select
    label={label}
    options={getFieldOptions(values).map((option) => ({ label: formatDisplayText(option), value: option }))}
    value={String(ownValue(activeFields, name) || '')}
    onChange={({ target }) => onChange({ name, value: target.value })}
  />
)
