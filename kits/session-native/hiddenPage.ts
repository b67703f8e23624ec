import { isSessionDead, leaveUnsaved } from './deadSession'
import { copyPlace, getKnownOwner, type Parcel, stow } from './packing'
import { reloadApp } from './reload'
import { collectParcels } from './unsavedWork'

/**
 * In ms. Saves that are under way when the page is hidden still arrive, and a tab that goes on in the background after a
 * sign-in in another one takes its work up there.
 */
const PAUSE = 1000

let timer: ReturnType<typeof setInterval> | undefined
/** Of the last time when the browser might have asked whether the page may go. */
let farewell: Event | undefined
let isGoing = false
let isCopied = false

/**
 * Whoever leaves after the browser's question has dropped what was unsaved; where it had nothing to ask, the last words are on
 * their way, and would be there twice. Those who have done nothing here are never asked.
 */
const isLeftInPeace = () =>
  isGoing && !!farewell && (!farewell.defaultPrevented || navigator.userActivation?.hasBeenActive !== false)

function copy() {
  const isMeant = ({ content, isSaved, outlastsLeaving }: Parcel) =>
    content !== undefined && !isSaved && (outlastsLeaving || !isLeftInPeace())
  const copied = collectParcels().filter(isMeant)
  const luggage = copied.length ? stow(copied) : undefined
  isCopied = !!luggage && copyPlace.write(luggage)
  if (!luggage) copyPlace.remove()
}

function follow() {
  clearInterval(timer)
  if (isGoing || !getKnownOwner()) return // whose copy it is turns out later
  farewell = undefined // the member has stayed
  if (document.hidden) {
    timer = setInterval(copy, PAUSE)
    return copy()
  }
  isCopied = false
  copyPlace.remove()
}

/** All that a page leaves is packed already once its session has ended. */
const copyWhileGoing = () => (isSessionDead() ? copyPlace.remove() : getKnownOwner() && copy())

let isWatching = false

/**
 * For who is about to send something, or has heard that it arrived: the page may be ended before the next copy. The last words
 * leave while it goes, after the first one.
 */
export function copyAtOnce() {
  if (isGoing) copyWhileGoing()
  else if (isWatching && document.hidden) follow()
}

/**
 * Phones end pages and apps that nobody sees, without a word. So a copy of what is unsaved waits as long as the page is hidden;
 * later on it would bring back what has been saved since.
 */
export function copyWhileHidden() {
  if (isWatching) return follow()
  isWatching = true
  document.addEventListener('visibilitychange', follow)
  window.addEventListener('beforeunload', (event) => {
    farewell = event
  })
  window.addEventListener('pagehide', () => {
    clearInterval(timer)
    isGoing = true
    copyWhileGoing()
  })
  window.addEventListener('pageshow', ({ persisted }) => {
    if (!persisted) return
    isGoing = false
    if (isCopied && !copyPlace.read())
      leaveUnsaved(reloadApp) // another page has gone on with it
    else follow()
  })
  follow()
}
