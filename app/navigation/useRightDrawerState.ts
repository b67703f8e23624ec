import { useMemo, useRef, useState } from 'react'
import { type DrawerHandler, drawerHandler } from './drawerHandler'
import type { RightDrawerType } from './RightDrawerType'

export interface ToggleRequest {
  /** Toggles the drawer when absent. */
  open?: boolean
  type?: RightDrawerType
  /** For the screen in the drawer. */
  drawerProps?: object
}

/** Runs before the drawer closes. Unless it or its result says `shouldClose`, it may keep the drawer open. */
interface CloseCallback {
  id: string
  // biome-ignore lint/suspicious/noConfusingVoidType: a callback may return nothing
  callback: () => { shouldClose: boolean } | void
  shouldClose: boolean
}

export interface RightDrawerState {
  isRightDrawerOpen: boolean
  rightDrawerType: RightDrawerType | null
  rightDrawerProps: object
  /** Returns a handler that opens the right drawer, closes it or changes what it shows. */
  toggleRightDrawer: (request?: ToggleRequest) => DrawerHandler
  /** The next close asks the callback first. One callback for each id. */
  addOnCloseCallback: (id: string, callback: CloseCallback['callback'], shouldClose: boolean) => void
}

const closed = { isRightDrawerOpen: false, rightDrawerType: null, rightDrawerProps: {} }

/** `onToggle` runs with each request and must stay the same function. */
export function useRightDrawerState(onToggle: () => void): RightDrawerState {
  const [shown, setShown] = useState<Omit<RightDrawerState, 'toggleRightDrawer' | 'addOnCloseCallback'>>(closed)
  // Requests of one event see what the ones before them did.
  const newest = useRef(shown)
  const onCloseCallbacks = useRef<CloseCallback[]>([])

  const operations = useMemo(() => {
    const change = (next: Partial<typeof shown>) => {
      newest.current = { ...newest.current, ...next }
      setShown(newest.current)
    }
    const mayClose = () => {
      const asked = onCloseCallbacks.current
      onCloseCallbacks.current = [] // whoever wants to be asked again registers again
      const answers = asked.map(({ callback, shouldClose }) => callback()?.shouldClose || shouldClose)
      return !answers.length || answers.includes(true)
    }
    return {
      toggleRightDrawer: ({ open, type, drawerProps = {} }: ToggleRequest = {}) =>
        drawerHandler(() => {
          onToggle()
          const { isRightDrawerOpen: isOpen, rightDrawerType } = newest.current
          const isOther = !!type && type !== rightDrawerType
          if (isOpen && !isOther && !open) {
            // A screen that stays keeps what it was given.
            if (mayClose()) change({ isRightDrawerOpen: false })
          } else {
            const content = type && { rightDrawerType: type, rightDrawerProps: drawerProps }
            change({ isRightDrawerOpen: isOpen || open !== false, ...content })
          }
        }),
      addOnCloseCallback(id: string, callback: CloseCallback['callback'], shouldClose: boolean) {
        const others = onCloseCallbacks.current.filter((entry) => entry.id !== id)
        onCloseCallbacks.current = [...others, { id, callback, shouldClose }]
      },
    }
  }, [onToggle])
  return useMemo(() => ({ ...shown, ...operations }), [shown, operations])
}
