interface Times {
  /** In Unix seconds, as all others. */
  start_datetime?: number | null
  end_datetime?: number | null
}
export interface NewEvent {
  newStartDate: number
  newEndDate: number
  allDayChecked?: boolean
}

/** The full hour of the instant's day, in UTC. */
const atHour = (instant: number, hour: number) => new Date(instant * 1000).setUTCHours(hour, 0, 0, 0) / 1000

/** Whether a new event meets one that exists. The moment at which that one begins belongs to it, that of its end doesn't. */
export function overlaps({ newStartDate, newEndDate, allDayChecked }: NewEvent, times?: Times | null) {
  const { start_datetime, end_datetime } = times ?? {}
  if (!start_datetime || !end_datetime) return false
  const start = allDayChecked ? atHour(newStartDate, 8) : newStartDate
  const end = allDayChecked ? atHour(newEndDate, 17) : newEndDate
  return start < Math.max(start_datetime, end_datetime) && end >= Math.min(start_datetime, end_datetime)
}
