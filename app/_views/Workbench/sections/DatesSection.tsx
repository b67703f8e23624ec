/*
 * Tries the date, time and color pickers, with the end depending on the start. A new start is
 * stored, printed and passed to the second picker as its lower bound.
 */
import { ColorPicker, DatePicker, DateTimePicker } from 'kits/form-controls/formControlsIndex'
import { T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { Section } from '../Section'

export function DatesSection() {
  // Months count from 0, so this is 1 March 2024, 09:00 local time. The pickers with time report
  // seconds while `Date` takes milliseconds, hence the factor 1000 in their handlers.
  const [start, setStart] = useState<Date | null>(() => new Date(2024, 2, 1, 9))
  // Kept here rather than in the picker, whose `key` is the start's time: a new start mounts it
  // afresh, and it takes this value as its default again.
  const [end, setEnd] = useState<Date | null>(null)
  const [day, setDay] = useState<Date | null>(null)
  // Stored with the leading #, which the handler puts before the reported hex digits.
  const [color, setColor] = useState('#1F7A6C')
  return (
    <Section title="Dates, times and colors">
      <DateTimePicker
        showTime
        label="Start"
        required
        defaultValue={start}
        onChange={(seconds) => setStart(new Date(seconds * 1000))}
      />
      <T6 as="output" aria-label="Stored start">
        {start?.toLocaleString('sv')}
      </T6>
      <DateTimePicker
        key={start?.getTime()}
        showTime
        label="End"
        defaultValue={end}
        disableBefore={start}
        startTime={start}
        onChange={(seconds) => setEnd(new Date(seconds * 1000))}
      />
      <DatePicker label="Day up to today" value={day} disableAfter={new Date()} onChange={setDay} />
      <ColorPicker label="Color" value={color} onChange={({ hex }) => setColor(`#${hex}`)} />
    </Section>
  )
}
