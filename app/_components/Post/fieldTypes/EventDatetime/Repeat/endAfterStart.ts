import dayjs from 'dayjs'
import { withEnds } from '~/_components/Modals/modalBodies/CustomRepeatModalBody/RepeatEnds/endsOfRule'
import type { Recurring } from './RecurrenceRule'

/** For an event that is moved to another day: a series that would be over before it begins ends at the usual date. */
export function endAfterStart(recurring: Recurring | undefined, start: Date) {
  if (!recurring || recurring === 'none' || !recurring.until) return recurring
  if (!dayjs(recurring.until).isBefore(start, 'day')) return recurring
  return withEnds({ ...recurring, until: null }, start)
}
