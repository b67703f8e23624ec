import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'

dayjs.extend(customParseFormat)

export const isDate = (date?: Date | null): date is Date => !!date && !Number.isNaN(date.getTime())

export const formatDate = (date: Date, format: string) => dayjs(date).format(format)

/** An invalid date unless the text is written exactly in the format. */
export const parseDate = (text: string, format: string) => dayjs(text, format, true).toDate()

/** "09:05", as a native time field holds it. */
export const timeText = (date: Date) => formatDate(date, 'HH:mm')

/** That day at "09:05"; an invalid date without a time. */
export function atTime(day: Date, time: string) {
  const [hours = Number.NaN, minutes = Number.NaN] = time.split(':').map(Number)
  const date = new Date(day)
  date.setHours(hours, minutes, 0, 0)
  return date
}

/** That day at another date's time of day. A time that the change to summer time skips comes an hour later. */
export function withTimeOf(day: Date, time: Date) {
  const date = new Date(day)
  date.setHours(time.getHours(), time.getMinutes(), time.getSeconds(), 0)
  return date
}

/** The time of the value, or the next quarter hour after the start. */
export function firstTime(value?: Date | null, startTime?: Date | null) {
  if (isDate(value)) return timeText(value)
  if (!isDate(startTime)) return ''
  const quarter = new Date(startTime)
  quarter.setMinutes(startTime.getMinutes() + 15 - (startTime.getMinutes() % 15))
  return timeText(quarter)
}
