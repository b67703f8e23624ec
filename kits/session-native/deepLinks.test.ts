/*
 * Hands links to `window.handleOpenURL`, as the phone shell does, and checks the stored session,
 * the restart, the pushed route and the requests to the shell. The hook is mounted with a history
 * before each test; tests that need a sign-in screen mount it again with state setters, and a link
 * then reaches both. Links are handled in timers, so the clock is faked and `open` moves it on.
 */
import { renderHook } from '@testing-library/react'
import { installNativeShell } from 'tests/nativeShell'
import { beforeEach, expect, it, vi } from 'vitest'
import { noteAwaitedSignOn } from './awaitedSignOn'
import { isSessionDead } from './deadSession'
import { useHandleOpenURL } from './deepLinks'
import { getCookie, setCookie } from './keyStore'
import { peek, unpackFor } from './luggage'
import { getMainDomain } from './mainDomain'
import { takeStartPath } from './reload'
import { keepUnsavedWork } from './unsavedWork'

const reload = vi.fn()
const history = { push: vi.fn() }
let requests: unknown[][]

beforeEach(() => {
  vi.useFakeTimers()
  reload.mockClear()
  history.push.mockClear()
  vi.stubGlobal('location', { hostname: 'localhost', protocol: 'http:', reload })
  requests = installNativeShell({ bundleId: 'a.b.c' }).requests
  renderHook(() => useHandleOpenURL({ history }))
})

const open = async (link: string) => {
  window.handleOpenURL?.(link)
  // A link waits 10 ms, and opening the continuation of a sign-on another 10 ms, so 20 ms covers
  // both.
  await vi.advanceTimersByTimeAsync(20)
}
const signIn = () => {
  setCookie('session_key', 's')
  setCookie('shared_key', 'k')
}
const getSession = () => [getCookie('session_key'), getCookie('shared_key'), getMainDomain()]
const linkTo = (host: string, more = '') => `abc:///rooms/5?session_key=s&shared_key=k&vapMainUrl=${host}${more}`
const link = linkTo('c.b.a')

it('signs in by a link and starts anew at its route', async () => {
  await open(link)
  expect(getSession()).toEqual(['s', 'k', 'https://c.b.a'])
  expect(reload).toHaveBeenCalledOnce()
  // Both keys are cut out of the path, and what is left of the query stays.
  expect(takeStartPath()).toBe('/rooms/5?vapMainUrl=c.b.a')
  expect(takeStartPath()).toBeUndefined()
})

it('takes nothing of a link that names a foreign host, unless a sign-on that was begun here waits', async () => {
  const foreign = linkTo('evil.example', '&error_msg=No&tmpSsoRedirect=https%3A%2F%2Fevil.example')
  const setError = vi.fn()
  // Without a receiver for errors, the link's `error_msg` would go unheard in any case and the
  // check would prove nothing.
  renderHook(() => useHandleOpenURL({ setError }))
  const expectNothing = async (link = foreign) => {
    // Compares the whole store, so that a key written under any name would show.
    const stored = JSON.stringify(localStorage)
    await open(link)
    expect(JSON.stringify(localStorage)).toBe(stored)
    for (const effect of [reload, history.push, setError]) expect(effect).not.toHaveBeenCalled()
    expect(requests).toEqual([])
  }
  await expectNothing()
  noteAwaitedSignOn(true)
  noteAwaitedSignOn(false) // given up
  await expectNothing()
  noteAwaitedSignOn(true)
  // Exactly the longest wait: `waited < LONGEST_WAIT` no longer holds at 600,000 ms.
  await vi.advanceTimersByTimeAsync(600_000)
  await expectNothing()
  await expectNothing('abc:///rooms/5?vapMainUrl=evil.example')

  noteAwaitedSignOn(true)
  await open(linkTo('acme.example'))
  expect(getSession()).toEqual(['s', 'k', 'https://acme.example'])
  reload.mockClear()
  requests.length = 0
  // Keeping the session has also removed the note of the awaited sign-on, so the next foreign link
  // is refused again.
  await expectNothing() // it counts once
})

// A link to "/" names no route, so the member is led back to the post with the unsent words. A
// link to a room calls the member away: the words are kept, but lead nowhere.
it.each([
  ['/', '/posts/7'],
  ['/rooms/5', undefined],
])('a link to %s ends the session before first, whose words wait for nobody else', async (route, back) => {
  signIn()
  setCookie('original_session_key', 'of an administrator')
  unpackFor(1, () => '/posts/7')
  let deliver = () => {}
  const sentAs: unknown[] = []
  const end = keepUnsavedWork({
    deliver: async () => {
      await new Promise<void>((done) => {
        deliver = done
      })
      // Notes which session is stored at the moment of sending; it must still be the old one.
      sentAs.push(getCookie('session_key'))
    },
    pack: () => ({ name: 'comment', content: 'Half a sen' }),
  })
  // A real reload would raise this event, and the unsent words are packed in its listener.
  reload.mockImplementation(() => window.dispatchEvent(new Event('beforeunload')))
  await open(`abc://${route}?session_key=other&shared_key=other`)
  // While the delivery is pending the old session has to live on, or the words would go out under
  // the new member's keys.
  expect([isSessionDead(), reload.mock.calls.length]).toEqual([false, 0])
  deliver()
  await vi.advanceTimersByTimeAsync(0)
  expect(sentAs).toEqual(['s'])
  expect(isSessionDead()).toBe(true)
  expect(reload).toHaveBeenCalledOnce()
  expect(getSession()).toEqual(['other', 'other', 'https://c.b.a'])
  expect(getCookie('original_session_key')).toBe(false)
  end()
  expect(unpackFor(1, () => '/')).toBe(back)
  expect(peek('comment')).toBe('Half a sen')
  unpackFor(2, () => '/')
  expect(peek('comment')).toBeUndefined()

  await open('abc:///rooms/6') // the member has stayed on the page of the old session
  // The stored session matches, but this page counts as dead, so even a link without keys restarts
  // it instead of pushing the route.
  expect(reload).toHaveBeenCalledTimes(2)
})

it('only opens the route for a member who is signed in already', async () => {
  signIn()
  localStorage.setItem('main_domain', 'undefined')
  await open('abc:///rooms/5?session_key=s&page=2&shared_key=k#top')
  // Cutting the keys out leaves `?page=2&#top`; the second replacement then drops the "&" before
  // the fragment.
  expect(history.push).toHaveBeenCalledWith('/rooms/5?page=2#top')
  expect(getMainDomain()).toBe('https://c.b.a') // and not "https://undefined"
  await open('other:///rooms/6')
  // The colon belongs to the compared scheme, so a longer one that merely begins with `abc` is
  // refused.
  await open('abcd:///rooms/6')
  expect(history.push).toHaveBeenCalledOnce()
  expect(reload).not.toHaveBeenCalled()
})

it('answers the sign-in screen while one is shown', async () => {
  const screen = { setError: vi.fn(), setResponse: vi.fn(), setWait: vi.fn() }
  const { unmount } = renderHook(() => useHandleOpenURL(screen))
  await open('abc:///?error_msg=No+access')
  expect(screen.setError.mock.calls[0]?.[0]).toEqual(new Error('No access'))
  await open(link)
  expect(screen.setWait).toHaveBeenCalledWith(false)
  expect(screen.setResponse).toHaveBeenCalledWith({ success: true })
  // A screen with both `setWait` and `setResponse` gets the session directly, and nothing has to
  // start anew.
  expect(reload).not.toHaveBeenCalled()
  unmount()
  await open('abc:///rooms/7')
  // With the screen gone, the receiver with the history is left. The session is stored by now, so
  // the route is simply pushed.
  expect(history.push).toHaveBeenCalledWith('/rooms/7')
})

// Scheme and host must both match. A host that merely begins with the tenant's name is a different
// one, and the shared key isn't sent there.
it.each([
  ['https://acme.example/sso?step=2', 'https://acme.example', 'https://acme.example/sso?step=2&shared_key=k'],
  ['https://acme.example.evil.example/sso', 'https://acme.example', undefined],
  ['http://acme.example/sso', 'https://acme.example', undefined],
  ['https://c.b.a/sso', '', 'https://c.b.a/sso?shared_key=k'], // the tenant of the build
  ['https://acme.example/sso', '', undefined],
])(
  'continues a single sign-on at %s for a member of "%s" only on the own host',
  async (address, mainDomain, opened) => {
    signIn()
    localStorage.setItem('main_domain', mainDomain)
    await open(`abc:///?tmpSsoRedirect=${encodeURIComponent(address)}`)
    expect(requests.find(([service]) => service === 'open')?.[1]).toBe(opened)
  },
)

// With no shared key there is nothing to send along, so the address is stored and the shell is
// asked to open nothing.
it('keeps the continuation of a single sign-on until somebody has signed in', async () => {
  await open('abc:///?tmpSsoRedirect=https%3A%2F%2Facme.example%2Fsso')
  expect(getCookie('tmp-sso-redirect')).toBe('https://acme.example/sso')
  expect(requests).toEqual([])
})
