import { endOutsideScripts } from './outsideScripts'
import { closeStay } from './packing'
import { reloadApp } from './reload'
import { getStay } from './stay'
import { packForGood, packUnsavedWork, settleUnsavedWork } from './unsavedWork'

interface End {
  leave: () => void
  /** The browser has asked whether the page may go with work that can't be taken along. */
  hasAsked: boolean
}
/** The server doesn't know this page's session any more. Absent while it does. */
let end: End | undefined

/** Raised when a member stays on a page whose session has ended. */
export const STAYED_WITHOUT_SESSION = 'stayedwithoutsession'

/** Nothing that is sent now could reach the server, or would reach it in another member's name. */
export const isSessionDead = () => !!end

/** From now on the page sends nothing. Whoever ends its session so has it left, too. */
export function endSession(leave: () => void) {
  end = { leave, hasAsked: false }
  endOutsideScripts()
}

/** Has the page leave, once. The browser asks nothing, unless some of the work can't be taken along. */
export function leaveDeadSession(leave: () => void) {
  if (end) return
  endSession(leave)
  void settleUnsavedWork().then(leave)
}

/** Leaves the page unasked: what was unsaved has been waited for, or the member has agreed to lose it. */
export function leaveUnsaved(leave: () => void) {
  closeStay('over')
  endSession(leave)
  leave()
}

/** For a member who has stayed, and has saved what could be saved. */
export const leaveAtLast = () => end?.leave()

/** For a page that goes on with another session. */
export const forgetDeadSession = () => {
  end = undefined
}

let isUnattended = () => false

/**
 * Whoever leaves or reloads the page is asked nothing while `isOver` says that its member has been away for too long: what is
 * unsaved waits as for a session that has ended. Returns what ends that.
 */
export function endUnaskedWhen(isOver: () => boolean) {
  isUnattended = isOver
  return () => {
    isUnattended = () => false
  }
}

// Before all others are asked: they would save with the dead session, and ask about what is packed here.
window.addEventListener(
  'beforeunload',
  (event) => {
    if (!end && isUnattended()) {
      endSession(reloadApp) // the next page signs out
      end!.hasAsked = true // nobody can tell who would answer
    }
    if (getStay().state === 'over') return event.stopImmediatePropagation() // nothing is left to ask about
    if (!end) return
    event.stopImmediatePropagation()
    if (packUnsavedWork() || end.hasAsked) return
    end.hasAsked = true
    event.preventDefault()
    // Runs only once the question is answered; a page that goes is gone by then.
    setTimeout(() => document.dispatchEvent(new Event(STAYED_WITHOUT_SESSION)))
  },
  { capture: true },
)
// Members type on until the next page comes. If the browser brings this one back, its work has been taken up elsewhere.
window.addEventListener('pagehide', () => {
  if (end) packForGood()
})
