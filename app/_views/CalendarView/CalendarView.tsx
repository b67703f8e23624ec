/*
 * Shows events in a calendar, for one room or, without a roomId, as a screen for all rooms. The
 * widget reports the dates it draws through datesSet, useEventsOfPage reads the events of that
 * page, and these pass the filter of hidden rooms before they go back to the widget and the week
 * strip. Closing an opened event searches again, as a retry does.
 */
import type { CalendarRef, EventClickInfo } from '@fullcalendar/react'
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { Spoken } from 'kits/settings-theme/Spoken'
import { styled } from 'kits/settings-theme/themeIndex'
import { ScreenHead } from 'kits/toasts/ScreenHead'
import { useCallback, useDeferredValue, useRef, useState } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { ToggleContextProvider, ToggleHeader } from '~/_components/Toggles'
import { Translate } from '~/_translate/Translate'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { useCalendarDefaultViewPlugin } from '~/plugins/CalendarDefaultView/useCalendarDefaultViewPlugin'
import { CalendarViewType } from '~/types/CalendarViewType'
import { CalendarLegend } from './CalendarLegend'
import { CalendarStatus } from './CalendarStatus'
import { CalViewIndex, calendarViewMap } from './calendarViewMap'
import { EventWidget } from './EventWidget'
import { CREATE_EVENT_MOVE_DELTA, useDragToCreate } from './useDragToCreate'
import { useEventsOfPage } from './useEventsOfPage'
import { useToggledRooms } from './useToggledRooms'
import { useWidgetEvents } from './useWidgetEvents'
import { WeekStrip } from './WeekStrip'
import { WidgetBar } from './WidgetBar'

const Place = styled('div')(({ theme }) => ({
  '&[data-is-screen]': {
    boxSizing: 'border-box',
    height: '100%',
    padding: '0.75rem 1.5rem 1.5rem',
    overflowY: 'auto',
    [`@media ${theme.mediaBreakpoints.mobile}`]: { padding: '0.5rem' },
  },
}))
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  maxWidth: '50rem',
  margin: '0 auto',
})
/**
 * Positioned, so that the loading notice is centred in it, and of a definite height, so that the
 * widget can fill what the week strip or a failure leaves.
 */
const Card = styled('div')(({ theme: { color } }) => ({
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  height: '70dvh',
  minHeight: '28rem',
  overflow: 'hidden',
  border: `1px solid ${color.neutral[100]}`,
  borderRadius: '0.375rem',
  background: color.white,
  '.calendar-widget': { flex: 1, minHeight: 0 },
}))

interface CalendarViewProps {
  /** Without one the calendar shows the events of all rooms. */
  roomId?: number
}

export function CalendarView({ roomId }: CalendarViewProps) {
  const isScreen = roomId === undefined
  const { defaultView } = useCalendarDefaultViewPlugin({ roomId })
  // Stays undefined until a tab is pressed, so a default that arrives late still takes effect, but
  // no longer after the member has chosen.
  const [chosenView, setChosenView] = useState<CalendarViewType>()
  const view = chosenView ?? defaultView
  const widget = useRef<CalendarRef>(null)

  // There is no page until the widget has first reported its dates through showPage, so the title
  // and the strip have to do without one.
  const { page, isKnown, showPage, searchAgain, error, loading, data } = useEventsOfPage(roomId)
  const { allEvents, eventRooms } = data
  // While no event is held yet, the bar alone tells of loading. With events there, or after an
  // error, CalendarStatus does it, so the two don't appear together.
  const isFirstLoad = loading && !allEvents.length && !error
  const { hiddenRoomIds, toggledRoomIds, toggleRoom } = useToggledRooms(eventRooms)
  // React may draw a press or a new title first and the events after it, so for a moment they can
  // be those of the render before.
  const events = useDeferredValue(useWidgetEvents(allEvents, hiddenRoomIds))

  const { openModal } = useModal()
  // Stays the same function between renders, because the widget is memoized and a new one would
  // have it drawn anew.
  const openEvent = useCallback(
    ({ event }: EventClickInfo) => {
      // The widget holds ids as text, so "1004" is turned back into the post's number.
      openModal(ModalTypes.viewPost, { noPadding: true }, { postId: Number(event.id), onClose: searchAgain })
    },
    [openModal, searchAgain],
  )

  // The hook stands before the &&, as it has to run in each render. The calendar of all rooms has
  // no single room to create an event in.
  const canDrag = useIsRoomAdmin({ roomId }) && !isScreen
  const [isDragEnabled, setIsDragEnabled] = useState(false)
  const { handlePointerDown, handleSelect } = useDragToCreate(roomId)

  return (
    <Place data-is-screen={isScreen || undefined}>
      <Column>
        {isScreen && (
          <>
            <Spoken as="h1">
              <Translate id="calendar" />
            </Spoken>
            <CalendarLegend eventRooms={eventRooms} toggledRoomIds={toggledRoomIds} handleToggle={toggleRoom} />
          </>
        )}
        <WidgetBar title={page?.title} isLoading={isFirstLoad} getWidget={() => widget.current!.getApi()} />
        <ScreenHead>
          <ToggleContextProvider defaultSelected={CalViewIndex[view]}>
            <ToggleHeader
              variant="fullWidth"
              textColor="primary"
              toggles={Object.values(CalendarViewType).map((id) => ({
                id,
                label: <Translate id={id} />,
                onClick: setChosenView,
              }))}
            />
          </ToggleContextProvider>
        </ScreenHead>
        <Card tabIndex={-1} onPointerDown={handlePointerDown} data-is-unknown={!isKnown || undefined}>
          <CalendarStatus loading={loading && !isFirstLoad} error={error} onRetry={searchAgain} />
          {page?.view === calendarViewMap.week && <WeekStrip start={page.start} events={events} />}
          <EventWidget
            ref={widget}
            view={view}
            events={events}
            datesSet={showPage}
            eventClick={openEvent}
            selectable={canDrag && isDragEnabled}
            selectMinDistance={CREATE_EVENT_MOVE_DELTA}
            select={handleSelect}
          />
        </Card>
        {canDrag && view === CalendarViewType.month && (
          <Checkbox
            variant="switch"
            inlineLabel
            label="Enable event creation on drag"
            checked={isDragEnabled}
            onChange={() => setIsDragEnabled(!isDragEnabled)}
          />
        )}
      </Column>
    </Place>
  )
}
