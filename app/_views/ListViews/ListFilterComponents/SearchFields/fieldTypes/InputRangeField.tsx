/*
 * Two debounced inputs for a range held as one value, read and written like that of
 * `DateRangeField`. The typed text is passed on unchecked.
 */
import { DebouncedInput, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { Ends } from '../Ends'
import { readRange, writeRange } from '../range'
import type { SearchFieldProps } from '../SearchFieldProps'

export function InputRangeField({ name, label, activeFields, onChange }: SearchFieldProps) {
  const [min, max] = readRange(ownValue(activeFields, name))
  // Either input reports both ends, taking the other from the value in the search.
  const report = (min: string, max: string) => onChange({ name, value: writeRange(min, max) })
  const look = { inlineLabel: true, padded: false, delay: 600 }
  return (
    <FieldGroup noBorder label={label}>
      <Ends>
        <DebouncedInput {...look} label="Min" value={min} onChange={(typed) => report(typed, max)} />
        <DebouncedInput {...look} label="Max" value={max} onChange={(typed) => report(min, typed)} />
      </Ends>
    </FieldGroup>
  )
}
