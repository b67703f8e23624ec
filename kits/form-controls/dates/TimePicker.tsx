import { type ComponentProps, useState } from 'react'
import { atTime, isDate, timeText } from './localTime'
import { TimeField } from './TimeField'

/** The time of the value, or the next quarter hour after the start. */
export function firstTime(value?: Date | null, startTime?: Date | null) {
  if (isDate(value)) return timeText(value)
  if (!isDate(startTime)) return ''
  const quarter = new Date(startTime)
  quarter.setMinutes(startTime.getMinutes() + 15 - (startTime.getMinutes() % 15))
  return timeText(quarter)
}

export interface TimePickerProps extends Omit<ComponentProps<typeof TimeField>, 'text' | 'onTextChange'> {
  /** The day that a chosen time belongs to; nothing stands for today, null for no day at all. */
  value?: Date | null
  /** Without a value, the quarter hour after this time is proposed. */
  startTime?: Date | null
  /** Gets an invalid date while there is no day or no complete time. */
  onChange?: (date: Date) => void
}

export function TimePicker({ value, startTime, onChange, ...field }: TimePickerProps) {
  const [text, setText] = useState(() => firstTime(value, startTime))
  const handleText = (next: string) => {
    setText(next)
    onChange?.(value === null ? new Date(Number.NaN) : atTime(value ?? new Date(), next))
  }
  return <TimeField {...field} text={text} onTextChange={handleText} />
}
