/*
 * Turns a drag over the calendar into a new event. The two handlers belong together:
 * `handlePointerDown` notes where the press began, and `handleSelect` measures from there and
 * drops what moved too little. The rest goes to `createNewEvent`, either at once or after a
 * dialog, depending on a choice kept in local storage. If only `handleSelect` were attached,
 * distances would count from the window's corner.
 */
import type { DateSelectInfo } from '@fullcalendar/react'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'
import { type PointerEvent, useCallback, useRef } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useCreateNewEventPost } from './useCreateNewEventPost'
import { fromWidgetTimes } from './widgetDates'

/** In px, to the side or up and down: with less, nobody meant to drag. */
export const CREATE_EVENT_MOVE_DELTA = 20

/**
 * When a finger is lifted, its position is in `changedTouches`; a mouse event carries its own.
 */
const placeOf = (event: MouseEvent | TouchEvent | null) =>
  event && 'changedTouches' in event ? event.changedTouches[0] : event

/** Begins a new event of the room on the days that were dragged over, after a question that the member can switch off. */
export function useDragToCreate(roomId?: number) {
  const { openModal } = useModal()
  const { createNewEvent } = useCreateNewEventPost()
  // True once the member has chosen not to be asked again.
  const [isWarned, setIsWarned] = useLocalStorage(LocalStorageKey.calendarCreateEventWarningDismissed, false)
  // A ref, so that noting a press neither renders anew nor changes `handleSelect`.
  const start = useRef({ clientX: 0, clientY: 0 })

  const handlePointerDown = useCallback(({ clientX, clientY }: PointerEvent) => {
    start.current = { clientX, clientY }
  }, [])

  const handleSelect = useCallback(
    ({ jsEvent: domEvent, view, ...dragged }: DateSelectInfo) => {
      // Comes before any return, so the highlight also goes after a short drag or a dialog that is
      // declined.
      view.calendar.unselect()
      const { clientX = 0, clientY = 0 } = placeOf(domEvent) ?? {}
      // The longer of the two directions counts, not the diagonal: 15px across and 18px down make
      // 18, which is too little. Exactly 20 is too little as well.
      const move = Math.max(Math.abs(clientX - start.current.clientX), Math.abs(clientY - start.current.clientY))
      if (!domEvent || move <= CREATE_EVENT_MOVE_DELTA) return

      // The widget's end is exclusive: a drag over the 13th and 14th ends at midnight of the 15th,
      // and one millisecond less puts it back on the 14th.
      const create = () => createNewEvent({ event: fromWidgetTimes(dragged), roomId })
      if (isWarned) return void create()
      const close = openModal(
        ModalTypes.confirmAction,
        {},
        {
          message:
            'You are about to create an event for this calendar. It was initiated by dragging over the calendar.',
          confirmButtonText: 'Yes, create new event',
          confirmAction: create,
          thirdButtonText: "Yes, create new event and don't show this message again",
          // `close` is assigned when `openModal` returns, so it may be used only in a handler like
          // this one, which runs later on a click.
          thirdAction() {
            setIsWarned(true)
            close()
            void create()
          },
        },
      )
    },
    [openModal, createNewEvent, roomId, isWarned, setIsWarned],
  )
  return { handlePointerDown, handleSelect }
}
