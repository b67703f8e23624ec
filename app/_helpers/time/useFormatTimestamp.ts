import dayjs from 'dayjs'
import advancedFormat from 'dayjs/plugin/advancedFormat'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import { memoize } from 'es-toolkit'
import { useMemo } from 'react'
import { inZone } from './clocks'
import { getOtherLanguage } from './getOtherLanguage'

dayjs.extend(advancedFormat) // for "z", the zone's abbreviation
dayjs.extend(localizedFormat) // for "lll" and "llll", the whole date as the language has it

const wholeDate = {
  year: 'numeric',
  month: 'short',
  day: 'numeric',
  hour: 'numeric',
  minute: '2-digit',
} satisfies Intl.DateTimeFormatOptions

/** What each language has its own words or its own clock for. */
const parts: Record<string, Intl.DateTimeFormatOptions> = {
  dddd: { weekday: 'long' },
  ddd: { weekday: 'short' },
  MMMM: { month: 'long' },
  MMM: { month: 'short' },
  'h:mm A': { timeStyle: 'short' },
  lll: wholeDate,
  llll: { weekday: 'short', ...wholeDate },
}
const ofLanguage = /dddd|ddd|MMMM|MMM|h:mm A|llll?/g

/** Making a format takes long, and lists show many dates. */
const getFormat = memoize((name: string) => {
  const [language, part] = name.split('|') as [string, string]
  return new Intl.DateTimeFormat(language, { ...parts[part], timeZone: 'UTC' })
})

/** In the member's language, part by part: the pattern's order stays. */
function format(time: dayjs.Dayjs, pattern: string) {
  const language = getOtherLanguage()
  if (!language) return time.format(pattern)
  const clock = Date.UTC(time.year(), time.month(), time.date(), time.hour(), time.minute())
  return time.format(pattern.replace(ofLanguage, (part) => `[${getFormat(`${language}|${part}`).format(clock)}]`))
}

type Timestamp = [instant: number | null | undefined, pattern?: string, timeZone?: string | null]

/** An instant in unix seconds as text, in the given time zone or else in the device's. */
export function formatTimestamp(...[instant, pattern = 'D MMMM, YYYY h:mm A', timeZone]: Timestamp) {
  if (instant == null) return ''
  if (timeZone) return format(inZone(instant, timeZone), pattern)
  return instant ? format(dayjs.unix(instant), pattern) : '' // without a zone, zero says "no date"
}

/** An instant as text, for elements that are drawn often. */
export const useFormatTimestamp = (...[instant, pattern, timeZone]: Timestamp) =>
  useMemo(() => formatTimestamp(instant, pattern, timeZone), [instant, pattern, timeZone])
