import { groupBy, maxBy } from 'es-toolkit'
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
  /** Closes it where this resolves with true, unless another one has taken its place. */
  isTakenBack?: Promise<boolean>
  /**
   * It stays until that is clear: what the member has changed may come back then, not without a word. Those that say the same share
   * a place.
   */
  isInDoubt?: boolean
  /** Draws the whole toast. */
  content?: (key: SnackbarKey, message: ReactNode) => ReactNode
}

export interface ToastQueue {
  /** Returns the toast's key. */
  enqueueSnackbar(message: ReactNode, options?: ToastOptions): SnackbarKey
  /** Closes one toast, or all without a key. */
  closeSnackbar(key?: SnackbarKey): void
  /** Closes all that hold no work. */
  makeRoom(): void
}

export interface QueuedToast extends ToastOptions {
  /** Differs between toasts that had the same key one after the other. */
  id: number
  key: SnackbarKey
  message: ReactNode
  /** It isn't in doubt any more. */
  isClear?: boolean
  isLeaving: boolean
}

/** Each has a place of its own, unless it tells of a failure in doubt: a long outage brings many alike. */
const shareOf = ({ id, message, isInDoubt }: QueuedToast) => (isInDoubt ? String(message) : `toast ${id}`)

/** Whether a toast is drawn as this one, which may stand for several. One that has come since isn't. */
export const isPartOf = (toast: QueuedToast, drawn: QueuedToast) =>
  shareOf(toast) === shareOf(drawn) && toast.id <= drawn.id

/** The others wait until one of these has gone. Those that hold work don't count. */
const maxShown = 10

export function shownToasts(toasts: QueuedToast[]) {
  const places = new Set(toasts.filter(({ holdsWork }) => !holdsWork).map(shareOf))
  const shown = [...places].slice(0, maxShown)
  return toasts.filter((toast) => toast.holdsWork || shown.includes(shareOf(toast)))
}

/** Puts those that share a place into one toast. It goes with the last of them. */
export const joinToasts = (toasts: QueuedToast[]) =>
  Object.values(groupBy(toasts, shareOf)).map((alike) => ({
    ...maxBy(alike, ({ id }) => id)!,
    isLeaving: alike.every(({ isLeaving }) => isLeaving),
    isClear: alike.every(({ isClear, isLeaving }) => isClear || isLeaving),
  }))

/** After a failure in doubt: whether all was done after all. */
export const settleDoubt = (toasts: QueuedToast[], id: number, isDone: boolean) =>
  isDone
    ? closeToasts(toasts, (toast) => toast.id === id)
    : toasts.map((toast) => (toast.id === id ? { ...toast, isClear: true } : toast))

export const addToast = (toasts: QueuedToast[], added: QueuedToast) =>
  toasts.some(({ key }) => key === added.key)
    ? toasts.map((toast) => (toast.key === added.key ? added : toast))
    : [...toasts, added]

/** A shown toast leaves the screen first; one that still waits is dropped at once. */
export function closeToasts(toasts: QueuedToast[], isMeant: (toast: QueuedToast) => boolean) {
  const shown = shownToasts(toasts)
  return toasts.flatMap((toast) => {
    if (!isMeant(toast)) return [toast]
    return shown.includes(toast) ? [{ ...toast, isLeaving: true }] : []
  })
}
