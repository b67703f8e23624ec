/*
 * Ends sessions with a real, cancelable `beforeunload` event and checks what is packed, who gets
 * it back and whether the browser would ask. A test names the member with `unpackFor`, registers
 * work with `keep` and leaves; a further `unpackFor` then plays the next page, from which
 * `takeBack` fetches the content.
 */
import { afterEach, expect, test, vi } from 'vitest'
import {
  endUnaskedWhen,
  forgetDeadSession,
  isSessionDead,
  leaveAtLast,
  leaveDeadSession,
  STAYED_WITHOUT_SESSION,
} from './deadSession'
import { type Parcel, takeBack, unpackFor, waitingWork } from './luggage'
import { leaveNothingBehind } from './memberValues'
import { expectAt, pack } from './packing'
import { keepUnsavedWork, type UnsavedWork } from './unsavedWork'

const here = () => '/posts/7'
const comment = { name: 'comment', content: { body: 'Half a sen' }, heading: 'Report this post' }

const ends: (() => void)[] = []
const keep = (pack: UnsavedWork['pack']) => ends.push(keepUnsavedWork({ pack }))
// `splice(0)` empties the list as it hands out the functions, so a later test doesn't call them
// again.
afterEach(() => {
  for (const end of ends.splice(0)) end()
})

/** What the browser does when a page is left; true when it asks first. */
const unload = () => !window.dispatchEvent(new Event('beforeunload', { cancelable: true }))

test('unsent work waits for its member, and for nobody else', async () => {
  unpackFor(1, here)
  keep(() => comment)
  const leave = vi.fn(unload)
  leaveDeadSession(leave)
  leaveDeadSession(leave) // each refused request says so
  await vi.waitFor(() => expect(leave).toHaveBeenCalled())
  // One result shows that the second call did nothing. It is false because the comment could be
  // packed, so the listener returns before `preventDefault`.
  expect(leave.mock.results.map(({ value }) => value)).toEqual([false])
  expect(isSessionDead()).toBe(true)

  expect(unpackFor(1, here)).toBe('/posts/7')
  expect(unpackFor(1, here)).toBeUndefined() // a reload later on leads nowhere
  expect(waitingWork.get().forms).toEqual({ comment: { heading: 'Report this post', path: '/posts/7' } })
  expect(takeBack('comment')).toEqual(comment.content)
  expect(takeBack('comment')).toBeUndefined()
  expect(waitingWork.get().forms).toEqual({})

  // The comment is still registered and is packed again. Once member 2 has come, not even member 1
  // gets it back.
  unload()
  unpackFor(2, here)
  expect([takeBack('comment'), waitingWork.get().forms]).toEqual([undefined, {}])
  unload() // what the page still holds of the first member isn't the second one's
  unpackFor(2, here)
  expect(takeBack('comment')).toBeUndefined()
  unpackFor(1, here)
  expect(takeBack('comment')).toBeUndefined()

  keep(() => comment)
  unload()
  // Takes the tenant out of the stored text, to be put back below: the refusal in between empties
  // the store.
  const older = sessionStorage.getItem('unsent-work')!.replace(/"tenant":"[^"]*",/, '')
  localStorage.setItem('main_domain', 'https://elsewhere.example')
  expect(unpackFor(1, here), 'with the same id at another tenant').toBeUndefined()
  expect(sessionStorage.getItem('unsent-work')).toBeNull()
  sessionStorage.setItem('unsent-work', older)
  expect(unpackFor(1, here), 'kept before tenants were noted').toBe('/posts/7')
})

// Only unsent words that name no other screen lead back to `/posts/7`; in the other rows the post
// opened last wins.
test.each<[left: string, path: string, parcel?: Parcel]>([
  ['nothing', '/posts/9'],
  ['a draft that the server has', '/posts/9', { name: 'draft', content: {}, isSaved: true }],
  ['words on another screen', '/posts/9', { name: 'message', content: 'Half a sen', screen: '/rooms/7/chat' }],
  ['unsent words', '/posts/7', comment],
])('who has left %s, and opens another post before the sign-in, goes on at %s', (_, path, parcel) => {
  unpackFor(1, here)
  // Packed and unpacked but not taken back, so it has to outlast the second packing as well.
  pack([{ name: 'older', content: 'waits for a form elsewhere' }])
  unpackFor(1, here)
  pack(parcel ? [parcel] : [])
  expectAt('/posts/9')
  expect(unpackFor(1, here)).toBe(path)
  expect(takeBack('older')).toBeDefined()
  expect(takeBack('draft'), 'would cover the other post').toBeUndefined()
})

// Three reasons why work can't go along: a parcel without content, a store that throws, and a
// member who is gone.
test.each([
  ['a file under way', () => keep(() => [{ name: 'file' }, comment])],
  [
    'a full store',
    () =>
      vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
        throw new DOMException('full', 'QuotaExceededError')
      }),
  ],
  ['a member who has signed out in another tab', () => leaveNothingBehind()],
])('%s makes the browser ask, once', async (_, prepare) => {
  unpackFor(1, here)
  keep(() => comment)
  prepare()
  const asked: boolean[] = []
  // Listens before leaving, since the event is raised once, from a timer that follows the
  // question.
  const stayed = new Promise((done) => document.addEventListener(STAYED_WITHOUT_SESSION, done, { once: true }))
  leaveDeadSession(() => asked.push(unload()))
  await stayed
  leaveAtLast()
  // The second attempt runs the same `leave`, but `hasAsked` is set by then, so the page may go
  // although the work still can't be packed.
  expect(asked).toEqual([true, false])
})

test('whoever reloads a page that has been left alone is asked nothing, also where a file can’t go along', () => {
  // `endUnaskedWhen` counts only while no session end is noted, so one that is left over has to go
  // first.
  forgetDeadSession()
  unpackFor(1, here)
  keep(() => [{ name: 'file' }, comment])
  ends.push(endUnaskedWhen(() => true))
  // The file alone would raise the question. The listener sets `hasAsked` beforehand, and the
  // comment is packed all the same.
  expect(unload()).toBe(false)
  unpackFor(1, here)
  expect(takeBack('comment')).toEqual(comment.content)
})
