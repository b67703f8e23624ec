import { useMemo } from 'react'
import type { CalendarEvent } from '~/graphql/hooks/search/searchHooksIndex'
import { toWidgetTimes } from './widgetDates'

/** The events as the widget takes them, without those of hidden rooms. */
export const useWidgetEvents = (events: CalendarEvent[], hiddenRoomIds: number[]) =>
  useMemo(
    () =>
      events
        .filter(({ room }) => !hiddenRoomIds.includes(room.id))
        .map(({ id, text: title, description, color, ...times }) => ({
          id: `${id}`,
          title,
          description,
          color,
          ...toWidgetTimes(times),
        })),
    [events, hiddenRoomIds],
  )
