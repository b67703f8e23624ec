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

/** An instant in unix seconds as text, in the given time zone or else in the device's. */
export const useFormatTimestamp = (
  instant: number | null | undefined,
  pattern = 'D MMMM, YYYY h:mm A',
  timeZone: string | null = null,
) =>
  useMemo(() => {
    if (instant == null) return ''
    if (timeZone) return inZone(instant, timeZone).format(pattern)
    return instant ? dayjs.unix(instant).format(pattern) : '' // without a zone, zero says "no date"
  }, [instant, pattern, timeZone])
