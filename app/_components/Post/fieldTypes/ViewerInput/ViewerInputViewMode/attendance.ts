/*
 * Decides whether a reader may still switch from the selected answer to another one. Attending
 * closes at one stored time and leaving at a second, each behind its own switch; what is returned
 * is the id of a phrase, not its text.
 */
import type { EventDatetimeValue } from '~/_components/Post/fieldTypes/EventDatetime/EventDatetimeValue'
import { ATTENDING } from '~/graphql/hooks/posts/postsHooksIndex'
import type { Answer } from '../ViewerInputOptions'

interface Lockouts extends Partial<EventDatetimeValue> {
  getLockoutDatetime: (stored: { unixDiffOrTimestamp: number }) => number
}

/** The phrase that explains why a reader can't give an answer any more; nothing where they can. */
export function findLock(selected: Answer, answer: Answer, { getLockoutDatetime, ...event }: Lockouts) {
  // The limit is inclusive: at the very millisecond of the lockout the answer is already closed.
  const isOver = (stored: number) => getLockoutDatetime({ unixDiffOrTimestamp: stored }) <= Date.now()
  if (selected === answer) return undefined
  if (answer === ATTENDING)
    return event.attendanceLockout && isOver(event.attendanceLockout_datetime ?? 0)
      ? 'event_attendance_lockout_warning'
      : undefined
  // Holds only those who attend; a change between two other answers stays open. The comparison
  // with null lets a stored 0 count as a time.
  const isFixed = selected === ATTENDING && event.lockout && event.lockout_datetime != null
  return isFixed && isOver(event.lockout_datetime!) ? 'event_lockout_warning' : undefined
}
