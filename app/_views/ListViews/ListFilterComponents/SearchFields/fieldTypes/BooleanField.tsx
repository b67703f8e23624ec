import { Checkbox } from 'kits/form-controls/formControlsIndex'
import type { SearchFieldProps } from '../SearchFieldProps'

export const BooleanField = ({ name, label, activeFields, onChange }: SearchFieldProps) => (
  <Checkbox
    inlineLabel
    label={label}
    checked={!!activeFields[name]}
    onChange={(_, value) => onChange({ name, value })}
  />
)
