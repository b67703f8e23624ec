/**
 * Gives the calendar's four views, as values and as a type.
 */
export const CalendarViewType = { month: 'month', week: 'week', day: 'day', list: 'list' } as const
export type CalendarViewType = (typeof CalendarViewType)[keyof typeof CalendarViewType]
