import dayjs from 'dayjs'
import advancedFormat from 'dayjs/plugin/advancedFormat'
import timezone from 'dayjs/plugin/timezone'
import utc from 'dayjs/plugin/utc'
import { useMemo } from 'react'

dayjs.extend(utc)
dayjs.extend(timezone)
dayjs.extend(advancedFormat) // for "z", the zone's abbreviation

const inZone = (instant: number, timeZone: string) => {
  const time = dayjs.unix(instant)
  try {
    return time.tz(timeZone)
  } catch {
    return time // the device doesn't know the zone: its own shows the right moment too
  }
}

type Timestamp = [instant: number | null | undefined, pattern?: string, timeZone?: string | null]

/** An instant in unix seconds as text, in the given time zone or else in the device's. */
export function formatTimestamp(...[instant, pattern = 'D MMMM, YYYY h:mm A', timeZone]: Timestamp) {
  if (instant == null) return ''
  if (timeZone) return inZone(instant, timeZone).format(pattern)
  return instant ? dayjs.unix(instant).format(pattern) : '' // without a zone, zero says "no date"
}

/** The same for elements that are drawn often. */
export const useFormatTimestamp = (...[instant, pattern, timeZone]: Timestamp) =>
  useMemo(() => formatTimestamp(instant, pattern, timeZone), [instant, pattern, timeZone])
