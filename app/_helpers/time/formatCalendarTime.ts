import dayjs from 'dayjs'
import calendar from 'dayjs/plugin/calendar'

dayjs.extend(calendar)

/** "Yesterday at 2:30 PM" for the days around today, then the date. The instant counts in unix seconds. */
export const formatCalendarTime = (instant: number) => dayjs.unix(instant).calendar()
