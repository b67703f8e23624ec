import { isSessionDead, leaveUnsaved } from './deadSession'
import { getSessionKey } from './keyStore'
import { copyPlace, type Parcel, stow } from './packing'
import { reloadApp } from './reload'
import { endStay, getOwner } from './stay'
import { readStore, removeFromStore, writeStore } from './stores'
import { collectParcels } from './unsavedWork'

/**
 * In ms. Saves that are under way when the page is hidden still arrive, and a tab that goes on in the background after a
 * sign-in in another one takes its work up there.
 */
const PAUSE = 1000
/** In the tab's own store: which of its pages has last known its member. */
const LAST_PAGE = 'last-page'

let timer: ReturnType<typeof setInterval> | undefined
/** Of the last time when the browser might have asked whether the page may go. */
let farewell: Event | undefined
/** The session that the page had when it went. Absent while it is here. */
let goneWith: { key: string | false } | undefined
let ownMark: string | undefined

/**
 * Whoever leaves after the browser's question has dropped what was unsaved; where it had nothing to ask, the last words are on
 * their way, and would be there twice. Those who have done nothing here are never asked.
 */
const isLeftInPeace = () =>
  !!goneWith && !!farewell && (!farewell.defaultPrevented || navigator.userActivation?.hasBeenActive !== false)

/** The page is going, and the next one of the tab goes on with what stands here. */
export const leavesCopy = () => !!goneWith && !!getOwner() && !isLeftInPeace() && !!copyPlace.read()

function copy() {
  if (!getOwner()) return // the copy in the store is another page's
  const isMeant = ({ content, isSaved, outlastsLeaving }: Parcel) =>
    content !== undefined && !isSaved && (outlastsLeaving || !isLeftInPeace())
  const copied = collectParcels().filter(isMeant)
  if (copied.length) copyPlace.write(stow(copied)!)
  else copyPlace.remove()
}

/**
 * Phones end pages and apps that nobody sees, without a word. So a copy of what is unsaved waits as long as the page is hidden;
 * later on it would bring back what has been saved since.
 */
function follow() {
  clearInterval(timer)
  if (goneWith) return
  farewell = undefined // the member has stayed
  if (document.hidden) {
    timer = setInterval(copy, PAUSE)
    copy()
  } else if (getOwner()) copyPlace.remove()
}

/**
 * For who is about to send something, or has heard that it arrived: the page may be ended before the next copy. The last words
 * leave while it goes, after the first one.
 */
export function copyAtOnce() {
  if (goneWith || document.hidden) copy()
}

/** To be called once it is known who is here. From now on this page has what the tab's earlier ones have left. */
export function takeOverTab() {
  removeFromStore('sessionStorage', LAST_PAGE)
  const mark = crypto.randomUUID()
  ownMark = writeStore('sessionStorage', LAST_PAGE, mark) ? mark : undefined // a full store has no copy to go on with, either
  follow()
}

/**
 * Some browsers show an earlier page again as it was, be it with the screens of a member who has signed out. What it left has
 * been taken up by then if another page was open since, which may have left more.
 */
const mayGoOn = () =>
  !isSessionDead() &&
  goneWith?.key === getSessionKey() &&
  (!getOwner() || readStore('sessionStorage', LAST_PAGE) === ownMark)

document.addEventListener('visibilitychange', follow)
window.addEventListener('beforeunload', (event) => {
  farewell = event
})
window.addEventListener('pagehide', () => {
  clearInterval(timer)
  goneWith = { key: getSessionKey() }
  copy()
})
window.addEventListener('pageshow', ({ persisted }) => {
  if (!persisted) return
  const isCurrent = mayGoOn()
  goneWith = undefined
  if (isCurrent) return follow()
  document.body.hidden = true
  endStay('over') // the copy in the store is the other page's
  leaveUnsaved(reloadApp)
})
