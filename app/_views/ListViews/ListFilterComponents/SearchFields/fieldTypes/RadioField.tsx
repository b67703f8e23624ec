/*
 * Offers the options of a field as radio buttons, with none chosen while the search has no value
 * for it.
 */
import { formatDisplayText } from 'kits/content/formatDisplayText'
import { RadioGroup } from 'kits/form-controls/formControlsIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { getFieldOptions } from '~/_components/Search/SearchContext'
import { decodeEscapes } from '~/_helpers/location/searchValue'
import type { SearchFieldProps } from '../SearchFieldProps'

/**
 * Only the label is decoded for reading. The value stays as it is stored, so that it equals the
 * one in `activeFields`.
 */
export const RadioField = ({ name, label, values, activeFields, onChange }: SearchFieldProps) => (
  <RadioGroup
    label={label}
    options={getFieldOptions(values).map((option) => ({
      label: formatDisplayText(decodeEscapes(option).replace('\\', '')),
      value: option,
    }))}
    value={String(ownValue(activeFields, name) || '')}
    onChange={(_, value) => onChange({ name, value })}
  />
)
