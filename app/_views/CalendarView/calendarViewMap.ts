/*
 * Defines the widget's four views, a month grid and three lists, and maps the app's own view types
 * to them. The keys of `widgetViews` are the names the map hands out, and its type lets no entry
 * point to a view that isn't defined there.
 */
import type { ViewOptions } from '@fullcalendar/react'
import type { CalendarViewType } from '~/types/CalendarViewType'
import { AgendaEvent, EventContent } from './EventContent'

/**
 * Events that don't fit a day's cell go behind a "more" link. The number of weeks follows the
 * month: February 2027 begins on a Monday, so with weeks from Monday it takes four rows, not six.
 */
const monthOptions: ViewOptions = {
  type: 'dayGridMonth',
  eventContent: EventContent,
  eventTimeFormat: { hour: 'numeric', minute: '2-digit', meridiem: 'short' },
  displayEventEnd: true,
  dayMaxEvents: true,
  fixedWeekCount: false,
}
/**
 * Shared by the three lists, which add only their `type`, the period that one page covers.
 */
const agenda: ViewOptions = {
  eventContent: AgendaEvent,
  listDayFormat: { weekday: 'short', day: 'numeric', month: 'long' },
  listDayAltFormat: false,
}
const weekOptions: ViewOptions = { ...agenda, type: 'listWeek' }
const dayOptions: ViewOptions = { ...agenda, type: 'listDay' }
const listOptions: ViewOptions = { ...agenda, type: 'listMonth' }

export const widgetViews = { monthOptions, weekOptions, dayOptions, listOptions }

/** What the widget calls each view. */
export const calendarViewMap: Record<CalendarViewType, keyof typeof widgetViews> = {
  month: 'monthOptions',
  week: 'weekOptions',
  day: 'dayOptions',
  list: 'listOptions',
}

/** The place of each view among the toggles. */
export const CalViewIndex: Record<CalendarViewType, number> = { month: 0, week: 1, day: 2, list: 3 }
