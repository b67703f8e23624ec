import { memoize } from 'es-toolkit'

interface Instant {
  /** Unix seconds. */
  timestamp: number
  /** Without one that the device knows, its own. */
  timezone?: string | null
}

/** Making a format takes long, and calendars ask for hundreds of days. */
const getFormat = memoize((timeZone: string) => {
  try {
    return new Intl.DateTimeFormat('en-US', { timeZone, year: 'numeric', month: 'numeric', day: 'numeric' })
  } catch {
    return null
  }
})

/** The calendar day that an instant has in a time zone, as the start of that day here. */
export function getDayRelativeToYourTimezone({ timestamp, timezone }: Instant) {
  const instant = new Date(timestamp * 1000)
  const format = timezone ? getFormat(timezone) : null
  if (!format) return new Date(instant.getFullYear(), instant.getMonth(), instant.getDate())
  const [month, day, year] = format.format(instant).split('/').map(Number)
  return new Date(year!, month! - 1, day)
}
