import dayjs from 'dayjs'
import relativeTime from 'dayjs/plugin/relativeTime'
import { getOtherLanguage } from './getOtherLanguage'
import { useEachMinute } from './useEachMinute'

dayjs.extend(relativeTime)

const UNITS = [
  ['day', 86_400],
  ['hour', 3600],
  ['minute', 60],
] as const

function formatIn(language: string, time: dayjs.Dayjs, daysAgo: number) {
  if (daysAgo >= 30) {
    const year = daysAgo < 365 ? undefined : 'numeric'
    return new Intl.DateTimeFormat(language, { day: 'numeric', month: 'long', year }).format(time.toDate())
  }
  const seconds = time.diff(dayjs(), 'second')
  // rounded like the English phrases, so that a post is as old for everybody
  const [unit, length] = UNITS.find(([, length]) => Math.abs(seconds) >= 0.9 * length) ?? []
  if (!unit) return new Intl.RelativeTimeFormat(language, { numeric: 'auto' }).format(0, 'second') // "now"
  return new Intl.RelativeTimeFormat(language).format(Math.round(seconds / length), unit)
}

function formatRelativeTime(instant: number | null | undefined) {
  if (instant == null) return ''
  const time = dayjs.unix(instant)
  const daysAgo = dayjs().diff(time, 'day')
  const language = getOtherLanguage()
  if (language) return formatIn(language, time, daysAgo)
  if (daysAgo < 30) return time.fromNow()
  return time.format(daysAgo < 365 ? 'MMMM D' : 'MMMM D, YYYY')
}

/** "3 days ago" for the last weeks, then the date. The instant counts in unix seconds. */
export const useFormatRelativeTime = (instant: number | null | undefined) =>
  useEachMinute(() => formatRelativeTime(instant))
