/**
 * How an event repeats. The order of the fields counts: by its text a rule is recognised as one of the usual ones. Numbers
 * that members typed are stored as texts.
 */
export interface RecurrenceRule {
  /** The unit. */
  repeat?: 'daily' | 'weekly' | 'monthly' | 'yearly'
  /** Every so many units. */
  interval?: number | string
  /** Such as "MO,WE". */
  weekDays?: string
  monthRepeatType?: 'dayOfMonth' | 'weekOfMonthDayOfWeek'
  /** Of the month. */
  day?: number | string
  /** Its English name. */
  month?: string
  /** Which week of the month: 1 to 4, or -1 for the last. */
  pos?: number
  /** "YYYY-MM-DD". Either this or `count` is set. */
  until?: string | null
  count?: number | string | null
}

/** "none": the event takes place once. */
export type Recurring = RecurrenceRule | 'none'
