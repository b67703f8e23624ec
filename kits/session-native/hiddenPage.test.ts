import { beforeEach, expect, test, vi } from 'vitest'
import { copyAtOnce, copyWhileHidden } from './hiddenPage'
import { takeBack, unpackFor } from './luggage'
import { nameOf, setMember } from './member'
import { leaveNothingBehind } from './memberValues'
import { forgetWorkOf, type Parcel } from './packing'
import { keepUnsavedWork } from './unsavedWork'

let parcels: Parcel[] = []
function begin(memberId = 1) {
  unpackFor(memberId, () => '/posts/7')
  copyWhileHidden()
}
function setHidden(isHidden: boolean) {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden)
  document.dispatchEvent(new Event('visibilitychange'))
}

/** As a tab does that goes on in the background, once its member has signed in in another one. */
function takeUpLate() {
  parcels = []
  vi.advanceTimersByTime(1000)
  parcels = [{ name: 'more', content: 'Mo' }]
}

/** The phone has ended the page, and the next one is at the sign-in when its member signs out in another tab. */
function signOutElsewhere() {
  setMember(null)
  forgetWorkOf(nameOf(2))
  expect(sessionStorage.getItem('unsent-work-copy')).toContain('half')
  forgetWorkOf(nameOf(1))
}

/** As a new draft does that leaves with the page. Browsers on iPhones ask nothing before that. */
function sendLastWords() {
  window.dispatchEvent(new Event('pagehide'))
  parcels = [{ name: 'more', content: 'sent' }]
  copyAtOnce()
}

beforeEach(() => {
  vi.useFakeTimers()
  begin()
  parcels = [
    { name: 'half', content: 'Half a sen' },
    { name: 'saved', content: 'All', isSaved: true },
    { name: 'file' },
  ]
  const endWork = keepUnsavedWork({ pack: () => parcels })
  return () => {
    endWork()
    setHidden(false)
    sessionStorage.setItem('unsent-work-copy', '{}') // its own, so it goes on
    window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }))
  }
})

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
