/*
 * Shows a text filter and reports what is typed under the field's name, once typing has paused; a
 * filter that isn't set shows as empty.
 */
import { DebouncedInput } from 'kits/form-controls/formControlsIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import type { SearchFieldProps } from '../SearchFieldProps'

export const StringField = ({ name, label, activeFields, onChange }: SearchFieldProps) => (
  <DebouncedInput
    label={label}
    padded={false}
    delay={600}
    value={String(ownValue(activeFields, name) ?? '')}
    onChange={(value) => onChange({ name, value })}
  />
)
