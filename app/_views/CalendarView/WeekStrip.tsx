/*
 * Shows the seven days of a week as buttons above the agenda. A day is enabled when isOn finds an
 * event on it, and pressing it looks up the heading with that date in the agenda and scrolls to
 * its section.
 */
import { formatDate } from 'kits/form-controls/dates/localTime'
import { styled, T6, T7 } from 'kits/settings-theme/themeIndex'
import type { MouseEvent } from 'react'
import { useEachMinute } from '~/_helpers/time/useEachMinute'
import { getLanguage } from './language'
import { isOn } from './widgetDates'

const Row = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'repeat(7, 1fr)',
  borderBottom: `1px solid ${theme.color.neutral[100]}`,
}))
const Day = styled('button')(({ theme: { color } }) => ({
  minWidth: 0,
  padding: '0.5rem 0',
  border: 0,
  background: 'none',
  color: 'inherit',
  outlineOffset: '-0.25rem',
  cursor: 'pointer',
  '&:disabled': { color: color.neutral[500], cursor: 'default' },
  '&:hover:enabled': { background: color.neutral[50] },
}))
const DayNumber = styled(T6)(({ theme: { color } }) => ({
  width: '2rem',
  margin: '0.125rem auto 0',
  borderRadius: '50%',
  lineHeight: '2rem',
  '[aria-current] > &': { background: color.primary, color: color.primaryText },
  ':disabled:not([aria-current]) > &': { fontWeight: 400 },
}))

/** Scrolls to the whole day: its heading alone sticks to the edge of the agenda. */
function showInAgenda({ currentTarget }: MouseEvent, day: Date) {
  // Goes from the button to the row and on to the element that holds both strip and agenda.
  // Another element around the days or the strip would end this search too early.
  const agenda = currentTarget.parentElement!.parentElement!
  const heading = agenda.querySelector(`.calendar-agenda-day[data-date="${formatDate(day, 'YYYY-MM-DD')}"]`)
  heading?.parentElement?.scrollIntoView({ behavior: 'smooth', block: 'nearest' })
}

interface WeekStripProps {
  start: Date
  events: { start: Date; end?: Date }[]
}

/** The days of a week. Those with events lead to them in the agenda below. */
export function WeekStrip({ start, events }: WeekStripProps) {
  const language = getLanguage()
  // Text compares by value, while two Date objects for the same day would not be equal.
  const today = useEachMinute(() => new Date().toDateString())
  // Date carries days past the month's end: in a week from 29 September the third day is 31, which
  // becomes 1 October. Adding days instead of 24 hours keeps each one at local midnight when the
  // clocks change.
  const days = Array.from(
    { length: 7 },
    (_, at) => new Date(start.getFullYear(), start.getMonth(), start.getDate() + at),
  )
  return (
    <Row>
      {days.map((day) => (
        <Day
          key={day.getTime()}
          type="button"
          aria-current={day.toDateString() === today ? 'date' : undefined}
          disabled={!events.some((event) => isOn(day, event))}
          onClick={(event) => showInAgenda(event, day)}
        >
          <T7>{day.toLocaleDateString(language, { weekday: 'short' })}</T7>
          <DayNumber>{day.getDate()}</DayNumber>
        </Day>
      ))}
    </Row>
  )
}
