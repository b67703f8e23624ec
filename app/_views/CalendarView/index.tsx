import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function CalendarView() {
  return <ScreenTitle id="calendar" defaultText="Calendar" />
}
