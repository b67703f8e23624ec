/*
 * Keeps the list of toasts in state and draws it into the body, beside the page. Callers reach it
 * through the context, whose methods put the list through the functions of the queue. What may be
 * shown is then grouped by place into stacks. A toast reports back twice: when its time is up,
 * which marks it as leaving, and when its exit has ended, which removes it.
 */
import { groupBy } from 'es-toolkit'
import { type ReactNode, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { Backdrop } from './Backdrop'
import { addToast, closeToasts, type QueuedToast, settleDoubt, shownToasts, type ToastQueue } from './queue'
import { ShownToast } from './ShownToast'
import { type ToastPlace, ToastStack } from './ToastStack'
import { ToastQueueContext } from './useSnackbar'

/**
 * The groups' key, which `ToastStack` splits again; without an anchor it is "top center".
 */
const placeOf = ({ anchorOrigin = { vertical: 'top', horizontal: 'center' } }: QueuedToast): ToastPlace =>
  `${anchorOrigin.vertical} ${anchorOrigin.horizontal}`

/**
 * Outside the component, so that ids differ between providers, too.
 */
let count = 0

export function ToastProvider({ children }: { children?: ReactNode }) {
  const [toasts, setToasts] = useState<QueuedToast[]>([])
  const region = useRef<HTMLDivElement>(null)

  // Made once, so the context's value stays the same while toasts come and go. The updaters get
  // the newest list, so several calls in a row build on each other.
  const queue = useMemo<ToastQueue>(
    () => ({
      enqueueSnackbar(message, options) {
        const id = ++count
        const key = options?.key ?? `toast-${id}`
        const isTakenBack = options?.isTakenBack
        // The id itself is the doubt: toast 7 with a promise starts with doubts [7] and isn't true
        // yet. Without one it is true from the start, and `settleDoubt` leaves it alone.
        const state = { doubts: isTakenBack ? [id] : [], isTrue: !isTakenBack, isLeaving: false }
        setToasts((before) => addToast(before, { ...options, id, key, message, ...state }))
        void isTakenBack?.then((isOver) => setToasts((before) => settleDoubt(before, id, isOver)))
        return key
      },
      closeSnackbar: (key) =>
        setToasts((before) => closeToasts(before, (toast) => key === undefined || toast.key === key)),
      uncoverPage: (key) =>
        setToasts((before) => before.map((toast) => (toast.key === key ? { ...toast, isOver: true } : toast))),
      makeRoom: () => setToasts((before) => closeToasts(before, ({ holdsWork }) => !holdsWork)),
    }),
    [],
  )

  // An open modal hides everything beside it from screen readers, but toasts are news for everybody.
  useLayoutEffect(() => {
    if (toasts.length) region.current?.removeAttribute('aria-hidden')
  }, [toasts])

  const visible = shownToasts(toasts)
  // Other toasts come and go meanwhile, but what is typed before the end would be lost.
  const hasBackdrop = visible.some(
    ({ key, isOver, isLeaving }) => !isOver && !isLeaving && String(key).startsWith('showBackdrop'),
  )
  const stacks = groupBy(visible, placeOf)
  return (
    <ToastQueueContext value={queue}>
      {children}
      {createPortal(
        <div ref={region} className="toast-container" aria-live="polite">
          {hasBackdrop && <Backdrop />}
          {Object.entries(stacks).map(([place, shown]) => (
            <ToastStack
              key={place}
              place={place as ToastPlace}
              isBelowHead={shown.some(({ isBelowHead }) => isBelowHead)}
            >
              {shown.map((toast) => (
                <ShownToast
                  key={toast.id}
                  toast={toast}
                  // not one that takes its place, and isn't drawn yet
                  onExpired={() => setToasts((before) => closeToasts(before, (each) => each === toast))}
                  onGone={() => setToasts((before) => before.filter(({ id }) => id !== toast.id))}
                />
              ))}
            </ToastStack>
          ))}
        </div>,
        document.body,
      )}
    </ToastQueueContext>
  )
}
