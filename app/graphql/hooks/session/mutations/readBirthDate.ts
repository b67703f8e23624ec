import { formatDate, isDate, parseDate } from 'kits/form-controls/dates/localTime'

const formats = ['M/D/YYYY', 'M-D-YYYY', 'YYYY-M-D', 'MMMM D, YYYY', 'MMM D, YYYY', 'D MMMM YYYY', 'D MMM YYYY']

/** The typed day as "MM/DD/YYYY", the same in every time zone; undefined when the calendar has no such day. */
export function readBirthDate(typed: string) {
  const text = typed.trim().replace(/\b0+(?=\d)/g, '')
  const date = formats.map((format) => parseDate(text, format)).find(isDate)
  return date && formatDate(date, 'MM/DD/YYYY')
}
