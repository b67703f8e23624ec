import { formatDate, isDate, parseDate } from 'kits/form-controls/dates/localTime'
import { DatePicker } from 'kits/form-controls/formControlsIndex'
import type { ComponentProps } from 'react'

const dateFormat = 'YYYY-MM-DD'

interface DayPickerProps extends Omit<ComponentProps<typeof DatePicker>, 'value' | 'onChange' | 'onEmpty'> {
  /** "2026-03-05", or nothing. */
  value: string
  /** Gets whole dates only, and the empty text when the date was taken out. */
  onChange: (day: string) => void
}

/** Picks a day as the search holds it. */
export const DayPicker = ({ value, onChange, ...rest }: DayPickerProps) => (
  <DatePicker
    {...rest}
    value={value ? parseDate(value, dateFormat) : null}
    onChange={(date) => isDate(date) && onChange(formatDate(date, dateFormat))}
    onEmpty={() => onChange('')}
  />
)
