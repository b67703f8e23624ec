import type { Recurring } from './Repeat/RecurrenceRule'

/** When an event takes place, as posts store it. What else such a value holds stays in it. */
export interface EventDatetimeValue {
  /** Unix seconds, as all times here. Whole days begin at midnight in `creator_timezone`. */
  start_datetime: number
  /** Null until somebody sets one; there without a value once an event without an end was made one of whole days. */
  end_datetime?: number | null
  allDayChecked?: boolean
  /** That of the browser in which the field was last changed. A series with times keeps its own, by which its days count. */
  creator_timezone?: string
  /** Minutes before the start; -1 is a row without a choice. */
  reminders?: (number | string)[]
  recurring?: Recurring
  /** From `lockout_datetime` on, nobody who attends can cancel. */
  lockout?: boolean | null
  /** Up to 9 letters: seconds before the start. Else an instant. */
  lockout_datetime?: number | null
  /** From `attendanceLockout_datetime` on, nobody can sign up. */
  attendanceLockout?: boolean | null
  attendanceLockout_datetime?: number | null
}
