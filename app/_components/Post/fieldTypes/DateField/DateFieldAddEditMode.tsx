/*
 * Edits a date with a picker and stores it in Unix seconds. A picked day passes through writeDay,
 * which moves it to noon in the browser's time zone; emptying the picker stores null.
 */
import { isDate } from 'kits/form-controls/dates/localTime'
import { DatePicker } from 'kits/form-controls/formControlsIndex'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useFieldValue } from '../useFieldValue'

/** At noon the day is the same one for readers in most other time zones. */
export const writeDay = (day: Date) => Math.floor(new Date(day).setHours(12, 0, 0, 0) / 1000)

export function DateFieldAddEditMode({ label, options, required, padded, ...props }: FieldFaceProps<number | null>) {
  const [seconds, change] = useFieldValue(props)
  // A pick that isDate rejects leaves the stored value as it was.
  return (
    <DatePicker
      label={label?.input}
      required={!!required}
      padded={padded}
      value={seconds ? new Date(seconds * 1000) : null}
      disableBefore={options?.preventPastDateSelect ? new Date() : null}
      onChange={(day) => isDate(day) && change(writeDay(day))}
      onEmpty={() => change(null)}
    />
  )
}
