import { isRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { type MouseEvent, type PointerEvent, useRef } from 'react'

/** How far a hand at rest may move the pointer, in px. */
const REST = 4

const rowOf = ({ target }: MouseEvent) => (target as Element).closest('li')

/**
 * A row may move away when it is opened or its star is clicked, and another comes under the pointer. That one isn't meant
 * by a second click at the same place: it doesn't answer until the mouse or its wheel has moved. A finger only has to wait
 * as long as for a double tap.
 */
export function useSpentPlace() {
  const spent = useRef<{ clientX: number; clientY: number; row: Element | null }>(undefined)
  const isThere = ({ clientX, clientY }: MouseEvent) =>
    !!spent.current && Math.hypot(clientX - spent.current.clientX, clientY - spent.current.clientY) <= REST
  return {
    onPointerMove(event: PointerEvent) {
      if (!isThere(event)) spent.current = undefined
    },
    /** As when a dialog opens. Fingers leave with each tap. */
    onPointerLeave({ pointerType }: PointerEvent) {
      if (pointerType === 'mouse') spent.current = undefined
    },
    onWheel() {
      spent.current = undefined
    },
    onClickCapture(event: MouseEvent) {
      const { target, clientX, clientY } = event
      const isMouse = (event.nativeEvent as globalThis.PointerEvent).pointerType === 'mouse'
      if (isThere(event) && spent.current?.row !== rowOf(event) && (isMouse || isRepeatedClick(event))) {
        event.preventDefault()
        event.stopPropagation()
      } else if (clientY && (target as Element).closest('.favoriteIcon, .menu-category > .menu-control')) {
        spent.current = { clientX, clientY, row: rowOf(event) } // a click by the keyboard has no place
      }
    },
  }
}
