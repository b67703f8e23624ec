import dayjs from 'dayjs'
import relativeTime from 'dayjs/plugin/relativeTime'

dayjs.extend(relativeTime)

/** "3 days ago" for the last weeks, then the date. The instant counts in unix seconds. */
export const useFormatRelativeTime = (instant: number | null | undefined) => {
  if (instant == null) return ''
  const time = dayjs.unix(instant)
  const daysAgo = dayjs().diff(time, 'day')
  if (daysAgo < 30) return time.fromNow()
  return time.format(daysAgo < 365 ? 'MMMM D' : 'MMMM D, YYYY')
}
