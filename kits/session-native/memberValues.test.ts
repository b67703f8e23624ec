import { beforeEach, expect, test, vi } from 'vitest'
import { setCookie } from './keyStore'
import { handOver, takeBack, unpackFor } from './luggage'
import { nameOf, noteMember } from './member'
import { forgetMember, keepValue, leaveNothingBehind, leaveValuesTo, readValue } from './memberValues'

const tenant = 'https://acme.example'
beforeEach(() => localStorage.setItem('main_domain', tenant))

const signIn = (member: number) => noteMember(nameOf(member))
/** What each of them finds under the key. */
const foundBy = (...members: number[]) =>
  members.map((member) => {
    signIn(member)
    return readValue('n-x')
  })

test('members who use a browser in turn have their own values, until they sign out', () => {
  localStorage.setItem('n-x', 'from before')
  expect(foundBy(1)).toEqual(['from before'])
  keepValue('n-x', 'first')
  expect(localStorage.getItem('n-x')).toBe('first')
  expect(foundBy(2)).toEqual([null])
  keepValue('n-x', 'second')
  expect(foundBy(1, 2, 3)).toEqual(['first', 'second', null])
  localStorage.setItem('main_domain', 'https://elsewhere.example')
  expect(foundBy(1), 'with the same id at another tenant').toEqual([null])
  localStorage.setItem('main_domain', tenant)

  signIn(1)
  forgetMember()
  expect(readValue('n-x')).toBeNull()
  expect(() => keepValue('n-x', 'late')).toThrow()
  expect(foundBy(1, 2)).toEqual([null, 'second'])
  keepValue('n-x', 'third')
  forgetMember()
  expect(Object.keys(localStorage)).toEqual(['main_domain'])
})

test('what a page kept before owners were noted waits for who was there, and nothing else does', () => {
  const left = {
    'n-x': 'first',
    epr_suggested: 'emojis',
    'home-feed-app-counts': '[2]',
    'sidebar-width': '300',
  }
  Object.assign(localStorage, left)
  leaveValuesTo(nameOf(1))
  expect(foundBy(1, 2)).toEqual(['first', null])
  expect(Object.keys(left).filter((key) => localStorage.getItem(key))).toEqual(['n-x', 'sidebar-width'])
})

test('a full store keeps the value from before, and hands none to somebody else', () => {
  signIn(1)
  keepValue('n-x', 'first')
  const { setItem } = Storage.prototype
  const fill = (isFull: (key: string) => boolean) =>
    vi.spyOn(Storage.prototype, 'setItem').mockImplementation(function (this: Storage, key, value) {
      if (isFull(key)) throw new DOMException('full', 'QuotaExceededError')
      setItem.call(this, key, value)
    })
  for (const isFull of [() => true, (key: string) => !key.startsWith('owner-of')]) {
    const full = fill(isFull)
    for (const member of [1, 2]) {
      signIn(member)
      expect(() => keepValue('n-x', 'more')).toThrow()
    }
    full.mockRestore()
    expect(foundBy(1, 2)).toEqual(['first', null])
  }
})

test.each([
  [true, 'administrator'],
  [false, null],
])('who acts as somebody else and goes back (%s) finds what they kept', (isGoingBack, found) => {
  signIn(1)
  keepValue('n-x', 'administrator')
  setCookie('original_user_id', '1')
  sessionStorage.setItem('unsent_1', 'administrator')
  signIn(2)
  keepValue('n-x', 'member')
  forgetMember({ isGoingBack })
  expect(sessionStorage.getItem('unsent_1')).toBe(found)
  expect(foundBy(1, 2)).toEqual([found, null])
})

test('a page that was loaded to sign out leaves what somebody keeps who has come in another tab since', async () => {
  signIn(1)
  keepValue('n-x', 'first')
  const ownTab = { ...sessionStorage }
  signIn(2)
  keepValue('n-x', 'second')
  Object.assign(sessionStorage, ownTab)
  leaveNothingBehind()
  expect(foundBy(1, 2)).toEqual([null, 'second'])
})

test.each([
  [`1@${tenant}`, null],
  [`2@${tenant}`, 'kept'],
])('when %s has signed out in another tab, the first member finds: %s', async (gone, found) => {
  unpackFor(1, () => '/')
  keepValue('n-x', 'kept')
  handOver('comment', 'kept')
  const [otherTab, alsoHears] = [new BroadcastChannel('member-activity'), new BroadcastChannel('member-activity')]
  const isHeard = new Promise((done) => alsoHears.addEventListener('message', done))
  otherTab.postMessage(`signed out ${gone}`)
  await isHeard
  expect([readValue('n-x'), takeBack('comment') ?? null]).toEqual([found, found])
  for (const channel of [otherTab, alsoHears]) channel.close()
})
