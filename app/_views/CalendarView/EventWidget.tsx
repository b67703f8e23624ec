import '@fullcalendar/react/skeleton.css'
import { Calendar, type CalendarOptions, type CalendarRef } from '@fullcalendar/react'
import dayGrid from '@fullcalendar/react/daygrid'
import interaction from '@fullcalendar/react/interaction'
import list from '@fullcalendar/react/list'
import { memo, type RefObject, startTransition, useEffect, useState } from 'react'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { useTranslate } from '~/_translate/useTranslate'
import type { CalendarViewType } from '~/types/CalendarViewType'
import { calendarViewMap, widgetViews } from './calendarViewMap'
import { getFirstDayOfWeek, getLanguage } from './language'
import { WidgetStyles, widgetClasses } from './WidgetStyles'

const plugins = [dayGrid, list, interaction]
/** An event without an end takes no time, and stays on its day. */
const noTime = { milliseconds: 1 }

const noEvents = () => <NoItemsInList labelId="no_events" defaultText="No events" />

type WidgetProps = CalendarOptions & { ref: RefObject<CalendarRef | null> }

/** Drawn anew for what it shows, and not for the choice of another view, which it hears of by itself. */
const Widget = memo(function Widget(options: WidgetProps) {
  const language = getLanguage()
  const more = useTranslate({ id: 'more', defaultText: 'more' })
  return (
    <>
      <WidgetStyles />
      <Calendar
        {...widgetClasses}
        plugins={plugins}
        views={widgetViews}
        locale={language}
        firstDay={getFirstDayOfWeek(language)}
        height="100%"
        eventDisplay="block"
        defaultTimedEventDuration={noTime}
        allDayText={useTranslate({ id: 'all_day', defaultText: 'All day' })}
        moreLinkText={more}
        moreLinkHint={`$0 ${more}`}
        noEventsContent={noEvents}
        weekTextLong={useTranslate({ id: 'week', defaultText: 'Week' })}
        eventsHint={useTranslate({ id: 'events_select', defaultText: 'Events' })}
        closeHint={useTranslate({ id: 'close', defaultText: 'Close' })}
        {...options}
      />
    </>
  )
})

/** The outside component that shows the events, in the member's language and the tenant's look. */
export function EventWidget({ view, ...options }: WidgetProps & { view: CalendarViewType }) {
  const { ref } = options
  const viewName = calendarViewMap[view]
  const [initialView] = useState(viewName)
  useEffect(() => {
    const widget = ref.current!.getApi()
    if (widget.view.type !== viewName) startTransition(() => widget.changeView(viewName))
  }, [ref, viewName])
  return <Widget {...options} initialView={initialView} />
}
