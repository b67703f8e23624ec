import { formatTimestamp } from './useFormatTimestamp'

interface Instant {
  /** Unix seconds. */
  timestamp: number
  /** Without one that the device knows, its own. */
  timezone?: string | null
}

/** The calendar day that an instant has in a time zone, as the start of that day here. */
export function getDayRelativeToYourTimezone({ timestamp, timezone }: Instant) {
  const [year, month, day] = formatTimestamp(timestamp, 'YYYY-M-D', timezone || undefined)
    .split('-')
    .map(Number)
  return new Date(year!, month! - 1, day)
}
