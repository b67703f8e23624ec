/*
 * Plays the ways in which a hidden or left page can end, and checks what the next page finds of
 * its unsaved work. `parcels` is what the page would pack at the moment, and `begin` plays the
 * next page by unpacking for a member and taking over the tab. The browser's events are raised by
 * hand and the clock is faked, so each order of hiding, waiting and leaving is exact.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { copyAtOnce, takeOverTab } from './hiddenPage'
import { setCookie } from './keyStore'
import { forgetWorkOf, takeBack, unpackFor } from './luggage'
import { forgetTabsMember, nameOf } from './member'
import { leaveNothingBehind } from './memberValues'
import type { Parcel } from './packing'
import * as reload from './reload'
import { keepUnsavedWork } from './unsavedWork'

let parcels: Parcel[] = []
let endWork = () => {}
function begin(memberId = 1) {
  unpackFor(memberId, () => '/posts/7')
  takeOverTab()
}
function setHidden(isHidden: boolean) {
  // The property can't be set, so its getter is mocked, and the event has to follow by hand.
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden)
  document.dispatchEvent(new Event('visibilitychange'))
}

/** As a tab does that goes on in the background, once its member has signed in in another one. */
function takeUpLate() {
  // Nothing is unsaved for a second before new work appears, so the copy must follow both changes.
  parcels = []
  vi.advanceTimersByTime(1000)
  parcels = [{ name: 'more', content: 'Mo' }]
}

/** The phone has ended the page, and the next one is at the sign-in when its member signs out in another tab. */
function signOutElsewhere() {
  forgetTabsMember()
  // Forgetting member 2 must leave the copy of member 1's work alone, as the next line checks;
  // only the last call may remove it.
  forgetWorkOf(nameOf(2))
  expect(sessionStorage.getItem('unsent-work-copy')).toContain('half')
  forgetWorkOf(nameOf(1))
}

/** As a new draft does that leaves with the page. Browsers on iPhones ask nothing before that. */
function sendLastWords() {
  window.dispatchEvent(new Event('pagehide'))
  // The new parcel appears after `pagehide`, so it is copied by the direct call and not by a
  // timer.
  parcels = [{ name: 'more', content: 'sent' }]
  copyAtOnce()
}

beforeEach(() => {
  vi.useFakeTimers()
  begin()
  // Only `half` can be found later: `saved` is on the server already, and `file` has no content to
  // store.
  parcels = [
    { name: 'half', content: 'Half a sen' },
    { name: 'saved', content: 'All', isSaved: true },
    { name: 'file' },
  ]
  // The function reads `parcels` anew at each call, so a test may change the array or replace it.
  endWork = keepUnsavedWork({ pack: () => parcels })
})
afterEach(() => {
  // Withdrawn first, so that the events below find none of this test's work to pack.
  endWork()
  setHidden(false)
  window.dispatchEvent(new Event('pagehide'))
  window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }))
})

// The last column names what the next page finds. `splice(0, 2)` takes out `half` and `saved`,
// leaving the file alone; in the last row member 2 comes first, and member 1 then finds nothing.
test.each<[string, () => void, string[]]>([
  ['ended where nobody sees it', () => {}, ['half']],
  ['ended after a save under way has arrived', () => void parcels.splice(0, 2), []],
  ['ended after more has failed', () => void parcels.push({ name: 'more', content: 'Mo' }), ['half', 'more']],
  ['ended after it has taken work up', takeUpLate, ['more']],
  ['left with its last words on their way', sendLastWords, ['more']],
  ['shown again', () => setHidden(false), []],
  ['left by a chosen sign-out', leaveNothingBehind, []],
  ['left by a sign-out in another tab', signOutElsewhere, []],
  ['followed by one of another member', () => begin(2), []],
])('what is unsaved in a hidden page that is then %s', (_, happens, found) => {
  setHidden(true)
  happens()
  vi.advanceTimersByTime(1000)
  begin()
  expect(['half', 'more', 'saved', 'file'].filter((name) => takeBack(name))).toEqual(found)
})

test.each<[string, () => void, string[]]>([
  ['goes on', () => {}, []],
  ['makes way once its session is over', () => setCookie('session_key', 'next'), ['half']],
  [
    'makes way once another page has been open, whose words stay',
    () => {
      // Plays another page that has used the tab meanwhile: it left its own mark, and the copy now
      // holds its words instead of this page's.
      sessionStorage.setItem('last-page', 'another')
      sessionStorage.setItem(
        'unsent-work-copy',
        sessionStorage.getItem('unsent-work-copy')!.replaceAll('half', 'theirs'),
      )
    },
    ['theirs'],
  ],
])('a page that the back button shows again as it was %s', (_, happens, left) => {
  // The mock raises the events of a real reload, in their order, since work is packed on the way
  // out.
  const reloadApp = vi.spyOn(reload, 'reloadApp').mockImplementation(() => {
    window.dispatchEvent(new Event('beforeunload', { cancelable: true }))
    window.dispatchEvent(new Event('pagehide'))
  })
  window.dispatchEvent(new Event('pagehide'))
  happens()
  window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }))
  // `left.length` also serves as the number of reloads: 0 where the page goes on, 1 where it makes
  // way and its body is hidden.
  expect([reloadApp.mock.calls.length, document.body.hidden]).toEqual([left.length, left.length > 0])
  begin()
  expect(['half', 'theirs'].filter((name) => takeBack(name))).toEqual(left)
})

test('a page that the back button shows again goes on where its tab can store nothing more', () => {
  const reloadApp = vi.spyOn(reload, 'reloadApp').mockReturnValue()
  // Storing fails even before the tab is taken over, so the page can leave no mark. A missing mark
  // mustn't count as another page having been open.
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  begin()
  window.dispatchEvent(new Event('pagehide'))
  window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }))
  expect(reloadApp).not.toHaveBeenCalled()
})
