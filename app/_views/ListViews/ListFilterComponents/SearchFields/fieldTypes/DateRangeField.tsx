/*
 * Edits a range of days that the search holds as one value. `readRange` takes it apart at each
 * render and `writeRange` joins it again, so a change of one day always sends the other along.
 */
import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { T6 } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { DayPicker } from '../DayPicker'
import { Ends } from '../Ends'
import { readRange, writeRange } from '../range'
import type { SearchFieldProps } from '../SearchFieldProps'

export function DateRangeField({ name, label, activeFields, onChange }: SearchFieldProps) {
  const [from, to] = readRange(ownValue(activeFields, name))
  const report = (from: string, to: string) => onChange({ name, value: writeRange(from, to) })
  const first = useTranslate({ id: 'from', defaultText: 'From' })
  // The visible "To" is hidden from screen readers because the second picker already bears it as
  // its name.
  return (
    <FieldGroup noBorder label={label}>
      <Ends>
        <DayPicker aria-label={first} value={from} onChange={(day) => report(day, to)} />
        <T6 aria-hidden>To</T6>
        <DayPicker aria-label="To" value={to} onChange={(day) => report(from, day)} />
      </Ends>
    </FieldGroup>
  )
}
