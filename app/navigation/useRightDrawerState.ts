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

/** Saves what is written or asks about it, unless the member `hasAgreed` already that it goes. */
type ReplaceCallback = (hasAgreed: boolean) => Promise<boolean>

interface Shown {
  isRightDrawerOpen: boolean
  rightDrawerType: RightDrawerType | null
  rightDrawerProps: object
  /** Another one for each screen that the drawer was asked for, also when it is of the same type. */
  rightDrawerScreen: number
}

export interface RightDrawerState extends Shown {
  /** Returns a handler that opens the right drawer, closes it or changes what it shows. */
  toggleRightDrawer: (request?: ToggleRequest) => DrawerHandler
  /** Closes it and asks nobody, for a screen that has nothing left to lose. */
  closeRightDrawer: () => void
  /**
   * Closes it and goes on with `next`, once all that is written in it may go. `hasAgreed`: the member has said so. Calls
   * `stay` if it may not, or if the member does something else meanwhile.
   */
  leaveRightDrawer: (next: () => void, hasAgreed?: boolean, stay?: () => void) => void
  /** Whether somebody writes in it, at the moment of asking. */
  isRightDrawerWritten: () => boolean
  /**
   * For an element that brings a screen of its own: opens the drawer unless another one stands there. Returns what closes
   * it when the element goes, if it shows that screen and didn't before.
   */
  bringToRightDrawer: (type: RightDrawerType) => () => void
  /** The next close asks the callback first. One callback for each id. */
  addOnCloseCallback: (id: string, callback: CloseCallback['callback'], shouldClose: boolean) => void
  /**
   * Another screen takes the place of the present one only after the callback has answered true, and then without the
   * question of a close. It serves as long as the screen stands. One callback for each id. `isWritten` tells whether there
   * is anything to ask about.
   */
  addOnReplaceCallback: (id: string, callback: ReplaceCallback, isWritten?: () => boolean) => void
}

const closed: Shown = { isRightDrawerOpen: false, rightDrawerType: null, rightDrawerProps: {}, rightDrawerScreen: 0 }

/** `onToggle` runs with each request and must stay the same function. */
export function useRightDrawerState(onToggle: () => void): RightDrawerState {
  const [shown, setShown] = useState(closed)
  // Requests of one event see what the ones before them did.
  const newest = useRef(shown)
  const onCloseCallbacks = useRef<CloseCallback[]>([])
  const onReplaceCallbacks = useRef(new Map<string, { mayGo: ReplaceCallback; isWritten: () => boolean }>())
  const asking = useRef<{ next: () => void; stay: () => void }>(null)

  const operations = useMemo(() => {
    const change = (next: Partial<Shown>) => {
      newest.current = { ...newest.current, ...next }
      setShown(newest.current)
    }
    const forgetScreen = () => {
      onCloseCallbacks.current = []
      onReplaceCallbacks.current.clear()
    }
    /** Another screen that waits comes all the same: the present one may have been published meanwhile. */
    const closeRightDrawer = () => {
      forgetScreen()
      change({ isRightDrawerOpen: false })
    }
    const mayClose = () => {
      const asked = onCloseCallbacks.current
      onCloseCallbacks.current = [] // whoever wants to be asked again registers again
      const answers = asked.map(({ callback, shouldClose }) => callback()?.shouldClose || shouldClose)
      return !answers.length || answers.includes(true)
    }
    const stopAsking = () => {
      asking.current?.stay()
      asking.current = null
    }
    /** Of several requests that wait for the same answer, the last one counts. */
    const askScreen = async (next: () => void, hasAgreed = false, stay = () => {}) => {
      const callbacks = [...onReplaceCallbacks.current.values()]
      if (!callbacks.length) return next()
      if (asking.current) {
        asking.current.stay()
        Object.assign(asking.current, { next, stay })
        return
      }
      const mine = { next, stay }
      asking.current = mine
      let mayGo = false
      try {
        const answers = await Promise.all(callbacks.map(({ mayGo }) => mayGo(hasAgreed)))
        mayGo = answers.every(Boolean)
      } finally {
        if (asking.current === mine) {
          asking.current = null
          if (mayGo) mine.next()
          else mine.stay()
        }
      }
    }
    const toggleRightDrawer = ({ open, type, drawerProps }: ToggleRequest = {}) =>
      drawerHandler(() => {
        onToggle()
        const { isRightDrawerOpen: isOpen, rightDrawerType } = newest.current
        const isOther = !!type && type !== rightDrawerType
        const show = () => {
          forgetScreen()
          stopAsking()
          const content = type && { rightDrawerType: type, rightDrawerProps: drawerProps ?? {} }
          change({ isRightDrawerOpen: true, rightDrawerScreen: newest.current.rightDrawerScreen + 1, ...content })
        }
        if (!isOpen) {
          if (open !== false) show()
        } else if (isOther || (open && type && drawerProps)) void askScreen(show)
        else if (!open) {
          stopAsking()
          // A screen that stays keeps what it was given.
          if (mayClose()) closeRightDrawer()
        }
      })
    return {
      toggleRightDrawer,
      closeRightDrawer,
      leaveRightDrawer(next: () => void, hasAgreed?: boolean, stay?: () => void) {
        const leave = () => {
          closeRightDrawer()
          next()
        }
        void askScreen(leave, hasAgreed, stay)
      },
      isRightDrawerWritten: () => [...onReplaceCallbacks.current.values()].some(({ isWritten }) => isWritten()),
      bringToRightDrawer(type: RightDrawerType) {
        const before = newest.current
        if (!before.isRightDrawerOpen) toggleRightDrawer({ open: true, type })()
        return () => {
          const { isRightDrawerOpen, rightDrawerType, rightDrawerScreen } = newest.current
          const wasThere = before.isRightDrawerOpen && before.rightDrawerScreen === rightDrawerScreen
          if (isRightDrawerOpen && rightDrawerType === type && !wasThere) closeRightDrawer()
        }
      },
      addOnCloseCallback(id: string, callback: CloseCallback['callback'], shouldClose: boolean) {
        const others = onCloseCallbacks.current.filter((entry) => entry.id !== id)
        onCloseCallbacks.current = [...others, { id, callback, shouldClose }]
      },
      addOnReplaceCallback: (id: string, mayGo: ReplaceCallback, isWritten: () => boolean = () => true) =>
        void onReplaceCallbacks.current.set(id, { mayGo, isWritten }),
    }
  }, [onToggle])
  return useMemo(() => ({ ...shown, ...operations }), [shown, operations])
}
