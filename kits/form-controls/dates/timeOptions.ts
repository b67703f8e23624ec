/**
 * Builds the quarter hours of a day as pairs of a 24-hour value and a label for either clock. The
 * shared list is made once, on load, with the clock that the locale's own time format shows.
 */
interface TimeOption {
  label: string
  /** Two digits each: "00:15". */
  value: string
}

const twoDigits = (number: number) => String(number).padStart(2, '0')

/** The 96 quarter hours of a day. */
export const getTimeOptions = ({ isTwelveHourTime = true } = {}): TimeOption[] =>
  Array.from({ length: 96 }, (_, quarter) => {
    const hour = Math.floor(quarter / 4)
    const minutes = twoDigits((quarter % 4) * 15)
    const value = `${twoDigits(hour)}:${minutes}`
    // A remainder of 0 is written as 12: quarter 3 becomes "12:45 AM" and quarter 48 "12:00 PM".
    return { label: isTwelveHourTime ? `${hour % 12 || 12}:${minutes} ${hour < 12 ? 'AM' : 'PM'}` : value, value }
  })

export const timeOptions = getTimeOptions({ isTwelveHourTime: /AM|PM/.test(new Date().toLocaleString()) })
