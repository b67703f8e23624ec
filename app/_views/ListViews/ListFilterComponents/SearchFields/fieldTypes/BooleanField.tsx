/*
 * A checkbox for a yes-or-no field, unticked as long as the search has no value for it; it reports
 * true or false.
 */
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import type { SearchFieldProps } from '../SearchFieldProps'

export const BooleanField = ({ name, label, activeFields, onChange }: SearchFieldProps) => (
  <Checkbox
    inlineLabel
    label={label}
    checked={!!ownValue(activeFields, name)}
    onChange={(_, value) => onChange({ name, value })}
  />
)
