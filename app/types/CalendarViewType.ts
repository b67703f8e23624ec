import { enumeration } from './enumeration'

/** How a calendar shows its events. */
export const CalendarViewType = enumeration('month', 'week', 'day', 'list')
export type CalendarViewType = keyof typeof CalendarViewType
