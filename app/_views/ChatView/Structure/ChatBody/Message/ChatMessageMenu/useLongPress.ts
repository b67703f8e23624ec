import { type MouseEvent, type PointerEvent, type TouchEvent, useRef } from 'react'

/** Milliseconds. */
const LONG_PRESS = 200
/** Pixels that a finger may slip; who selects a text moves further. */
const SLIP = 10

/** The handlers of an element that answers to a long press, once it is released. */
export function useLongPress(onLongPress: (element: HTMLElement) => void) {
  const pressed = useRef<Pick<PointerEvent, 'timeStamp' | 'clientX' | 'clientY'>>(undefined)
  const wasLong = useRef(false)
  return {
    onPointerDown({ isPrimary, button, timeStamp, clientX, clientY }: PointerEvent) {
      pressed.current = isPrimary && button === 0 ? { timeStamp, clientX, clientY } : undefined
      wasLong.current = false
    },
    onPointerCancel() {
      pressed.current = undefined
    },
    onPointerUp({ currentTarget, timeStamp, clientX, clientY }: PointerEvent<HTMLElement>) {
      const from = pressed.current
      pressed.current = undefined
      if (!from || timeStamp - from.timeStamp < LONG_PRESS) return
      if (Math.hypot(clientX - from.clientX, clientY - from.clientY) > SLIP) return
      wasLong.current = true
      onLongPress(currentTarget)
    },
    // The release would follow a link, too, or close what has just opened.
    onTouchEnd(event: TouchEvent) {
      if (wasLong.current) event.preventDefault()
    },
    onClickCapture(event: MouseEvent) {
      const isByKeyboard = event.detail === 0
      if (!wasLong.current || isByKeyboard) return
      event.preventDefault()
      event.stopPropagation()
    },
    /** Phones open a menu of their own under a finger that stays. */
    onContextMenu(event: MouseEvent) {
      if (pressed.current) event.preventDefault()
    },
  }
}
