import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

interface CalendarViewProps {
  /** Without one the calendar shows the events of all rooms. */
  roomId?: number
}

export function CalendarView(_: CalendarViewProps) {
  return <ScreenTitle id="calendar" defaultText="Calendar" />
}

export { CalendarView as default }
