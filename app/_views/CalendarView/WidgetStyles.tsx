/*
 * Ties the parts of the calendar widget to class names and puts the rules for those names on the
 * page. `widgetClasses` goes to the widget as options, while `WidgetStyles` renders the rules of
 * `monthStyles` and `agendaStyles`. The two meet only in the names, so a class renamed here has to
 * be renamed in the rules too.
 */
import type { CalendarOptions } from '@fullcalendar/react'
import GlobalStyles from '@mui/material/GlobalStyles'
import { agendaStyles } from './agendaStyles'
import { monthStyles } from './monthStyles'

/** The widget brings no look of its own, only these hooks for one. Its popover hangs on the body. */
export const widgetClasses: CalendarOptions = {
  className: 'calendar-widget',
  dayHeaderAlign: 'center',
  dayHeaderInnerClass: ({ inPopover }) => (inPopover ? 'calendar-popover-title' : 'calendar-day-name'),
  dayRowClass: 'calendar-week',
  // A cell in the popover gets no class, which keeps the grid's `.calendar-day` rules, such as
  // cutting an event to one line, away from it. In the grid the classes add up: a day of the next
  // month that is also today gets all three.
  dayCellClass: ({ isToday, isOther, inPopover }) =>
    inPopover ? '' : `calendar-day${isToday ? ' calendar-today' : ''}${isOther ? ' calendar-other-month' : ''}`,
  dayCellTopInnerClass: 'calendar-day-number',
  highlightClass: 'calendar-dragged-days',
  rowEventClass: 'calendar-label',
  moreLinkClass: 'calendar-more',
  popoverClass: 'calendar-popover',
  popoverCloseClass: 'calendar-popover-close',
  popoverCloseContent: '×',
  eventInnerClass: 'calendar-event',
  listDayHeaderClass: 'calendar-agenda-day',
  listItemEventClass: 'calendar-agenda-event',
  noEventsClass: 'calendar-no-events',
}

/**
 * The spread merges by selector: if both objects had the same key, the agenda's block would
 * replace the month's whole block.
 */
export const WidgetStyles = () => (
  <GlobalStyles styles={(theme) => ({ ...monthStyles(theme), ...agendaStyles(theme) })} />
)
