import type { ReactNode } from 'react'
import type { ToastVariant } from './ToastFrame'

export type SnackbarKey = string | number

export interface ToastOptions {
  /** A toast takes the place of an earlier one with the same key. */
  key?: SnackbarKey
  anchorOrigin?: { vertical: 'top' | 'bottom'; horizontal: 'left' | 'center' | 'right' }
  /** Stays until its caller closes it: the member can't. */
  persist?: boolean
  /** Words or files wait in it: other news neither takes it away nor keeps it from being shown. */
  holdsWork?: boolean
  /** Stands below the head of the screen (`useScreenHead`), whose buttons it would cover for long. */
  isBelowHead?: boolean
  /** In ms, from the moment it is shown or the member leaves it. */
  autoHideDuration?: number
  /** In ms. */
  transitionDuration?: { enter: number; exit: number }
  variant?: ToastVariant
  /** Closes it where this resolves with true, unless another one has taken its place, or it tells of others, too. */
  isTakenBack?: Promise<boolean>
  /** It stays until `isTakenBack` resolves: what the member has changed may come back then, not without a word. */
  isInDoubt?: boolean
  /** Draws the whole toast. */
  content?: (key: SnackbarKey, message: ReactNode) => ReactNode
}

export interface ToastQueue {
  /** Returns the toast's key. */
  enqueueSnackbar(message: ReactNode, options?: ToastOptions): SnackbarKey
  /** Closes one toast, or all without a key. */
  closeSnackbar(key?: SnackbarKey): void
  /** Gives the page back from beneath a toast that is still read. */
  uncoverPage(key: SnackbarKey): void
  /** Closes all that hold no work. */
  makeRoom(): void
}

export interface QueuedToast extends ToastOptions {
  /** Differs between toasts that had the same key one after the other. */
  id: number
  key: SnackbarKey
  message: ReactNode
  /** What may still be taken back, by the ids: several failures that say the same share a toast. */
  doubts: number[]
  /** Something of what it tells isn't taken back. */
  isTrue: boolean
  /** What it tells of is over: the page below takes keys and clicks again. */
  isOver?: boolean
  isLeaving: boolean
}

/** The others wait until one of these has gone. Those that hold work don't count. */
const maxShown = 10

export function shownToasts(toasts: QueuedToast[]) {
  let places = maxShown
  return toasts.filter(({ holdsWork }) => holdsWork || places-- > 0)
}

export function addToast(toasts: QueuedToast[], added: QueuedToast) {
  const before = toasts.find(({ key }) => key === added.key)
  if (!before) return [...toasts, added]
  const isSame = before.message === added.message && !before.isLeaving
  const joined: QueuedToast = {
    ...added,
    doubts: [...before.doubts, ...added.doubts],
    isTrue: before.isTrue || added.isTrue,
    isInDoubt: before.isInDoubt || added.isInDoubt,
  }
  return toasts.map((toast) => (toast === before ? (isSame ? joined : added) : toast))
}

/** Once `isTakenBack` has resolved that came with this id. */
export function settleDoubt(toasts: QueuedToast[], id: number, isOver: boolean) {
  const settled = toasts.map((toast) =>
    toast.doubts.includes(id)
      ? { ...toast, doubts: toast.doubts.filter((each) => each !== id), isTrue: toast.isTrue || !isOver }
      : toast,
  )
  return closeToasts(settled, ({ doubts, isTrue }) => !doubts.length && !isTrue)
}

/** A shown toast leaves the screen first; one that still waits is dropped at once. */
export function closeToasts(toasts: QueuedToast[], isMeant: (toast: QueuedToast) => boolean) {
  const shown = shownToasts(toasts)
  return toasts.flatMap((toast) => {
    if (!isMeant(toast)) return [toast]
    return shown.includes(toast) ? [{ ...toast, isLeaving: true }] : []
  })
}
