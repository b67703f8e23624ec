type Option = { label: string; value: string }

export const labelsByValue = (options: readonly Option[]): Partial<Record<string, string>> =>
  Object.fromEntries(options.map(({ label, value }) => [value, label]))

export const frequencyOptions = [
  { label: 'Daily', value: 'daily' },
  { label: 'Weekly', value: 'weekly' },
]
export const frequencyOptionsMap = labelsByValue(frequencyOptions)

/** The values are iCalendar's weekday codes (RFC 5545). */
export const daysOfWeekOptions = [
  { label: 'Monday', value: 'MO' },
  { label: 'Tuesday', value: 'TU' },
  { label: 'Wednesday', value: 'WE' },
  { label: 'Thursday', value: 'TH' },
  { label: 'Friday', value: 'FR' },
  { label: 'Saturday', value: 'SA' },
  { label: 'Sunday', value: 'SU' },
]
export const daysOfWeekOptionsMap = labelsByValue(daysOfWeekOptions)
