/** That many days after the day of `now`, at the full hour of the device's time. */
const at = (now: Date, days: number, hours: number) =>
  new Date(now.getFullYear(), now.getMonth(), now.getDate() + days, hours)

/** The times that are offered for publishing a post later. Weeks begin on Monday: on a Monday the next one is meant. */
export function getSchedulePresets(now: Date) {
  const daysToMonday = 7 - ((now.getDay() + 6) % 7)
  return [
    { id: 'tomorrow_morning', defaultText: 'Tomorrow morning', time: at(now, 1, 8) },
    { id: 'tomorrow_afternoon', defaultText: 'Tomorrow afternoon', time: at(now, 1, 13) },
    { id: 'monday_morning', defaultText: 'Monday morning', time: at(now, daysToMonday, 8) },
  ]
}

const abbriviations: Record<string, string> = {
  EST: 'Eastern Standard Time',
  EDT: 'Eastern Daylight Time',
  CST: 'Central Standard Time',
  CDT: 'Central Daylight Time',
  MST: 'Mountain Standard Time',
  MDT: 'Mountain Daylight Time',
  PST: 'Pacific Standard Time',
  PDT: 'Pacific Daylight Time',
}

/** The device's time zone, such as "GMT+1". */
export function getTimeZoneName(now: Date) {
  const parts = new Intl.DateTimeFormat('en-US', { timeZoneName: 'short' }).formatToParts(now)
  const name = parts.find(({ type }) => type === 'timeZoneName')?.value ?? ''
  return abbriviations[name] ?? name
}
