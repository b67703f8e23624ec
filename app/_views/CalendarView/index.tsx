export { CalendarView, CalendarView as default } from './CalendarView'
