/*
 * Renders the form container within the root and login contexts and checks where a visitor ends
 * up: in the client, at which path, or back at the form. `open` prepares the history, `show`
 * passes new props as a sign-in hook would, and `setWait` starts or ends a single sign-on from
 * outside. Fake timers drive the timeout and the delay before keys are looked for.
 */
import { act, screen } from '@testing-library/react'
import { setCookie } from 'kits/session-native/keyStore'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { LoginContextProvider, useLoginContext } from '~/_views/LoginView/LoginContext'
import type { SessionResult } from '~/graphql/hooks/session/SessionResult'
import { RootContextProvider, useRootContext } from '~/Root/RootContext'
import { FormAuthContainer } from './FormAuthContainer'

const timeoutMessage = 'Authentication has failed. Please sign in again.'
const storeKeys = () => {
  setCookie('session_key', 's')
  setCookie('shared_key', 'k')
}

/**
 * Filled whenever `Form` renders, so it can be used only after `open`.
 */
let setWait: (wait: boolean) => void
interface FormProps {
  /** The member has gone on to something else. */
  hasLeft?: boolean
  loginResponse?: SessionResult
  error?: Error
}
function Form(props: FormProps) {
  setWait = useLoginContext().setWait
  return (
    <FormAuthContainer {...props}>
      <button type="submit">Go</button>
    </FormAuthContainer>
  )
}
/**
 * Plays the part of the routes: the container goes as soon as the member is logged in or has left.
 */
const Screens = ({ hasLeft, ...props }: FormProps) =>
  useRootContext().isLoggedIn ? 'signed in' : hasLeft ? null : <Form {...props} />
const root = (props: FormProps) => (
  <RootContextProvider>
    <LoginContextProvider>
      <Screens {...props} />
    </LoginContextProvider>
  </RootContextProvider>
)

/** The form of a visitor who wanted to see a post. */
const open = () => {
  // The post comes before the login screen, so that there is a wanted path to return to.
  const { rerender, history, unmount } = renderWithTenant(root({}))
  act(() => history.push('/posts/5?x=1'))
  act(() => history.push('/login'))
  return {
    show: (props: FormProps) => act(() => rerender(root(props))),
    path: () => history.location.pathname + history.location.search,
    unmount,
  }
}
/**
 * Also checks that the form and the waiting text take turns: exactly one of them is to be seen.
 */
const isFormShown = () => {
  const isWaiting = screen.queryByText('Waiting...') !== null
  expect(screen.queryByRole('button', { name: 'Go' }) === null).toBe(isWaiting)
  return !isWaiting
}
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms))

// A plain `/` names no special target, so the wanted post wins. No redirect at all, or one that
// starts with `//` and so points to another host, ends at `/`.
it.each([
  ['/', '/posts/5?x=1'],
  ['/welcome?first=1', '/welcome?first=1'],
  [undefined, '/'],
  ['//elsewhere.example/x', '/'],
])('an answer that names %s leads to %s', (redirect, target) => {
  const { show, path } = open()
  show({ loginResponse: { success: false } })
  expect(isFormShown()).toBe(true)
  show({ loginResponse: { success: true, redirect } })
  screen.getByText('signed in')
  expect(path()).toBe(target)
})

describe('while a single sign-on is under way', () => {
  let visit: ReturnType<typeof open>
  beforeEach(() => {
    vi.useFakeTimers()
    visit = open()
    act(() => setWait(true))
    expect(isFormShown()).toBe(false)
  })
  const expectSignedIn = (isSignedIn: boolean) => {
    expect(screen.queryByText('signed in') !== null).toBe(isSignedIn)
    expect(visit.path()).toBe(isSignedIn ? '/posts/5?x=1' : '/login')
  }

  it('gives up after three minutes of the newest attempt', () => {
    // The first 100 seconds must not count. Were the first timer still running, it would fire 80
    // seconds into the second wait, well before the 179,999 ms checked below.
    pass(100_000)
    act(() => setWait(false))
    act(() => setWait(true))
    pass(179_999)
    expect(isFormShown()).toBe(false)
    pass(1)
    expect(isFormShown()).toBe(true)
    expect(screen.getAllByText(timeoutMessage)).toHaveLength(1)
  })

  it('gives the form back to who gives up, and still takes them in with keys that come late', () => {
    act(() => screen.getByRole('button', { name: 'Cancel' }).click())
    expect(isFormShown()).toBe(true)
    pass(200_000)
    expect(screen.queryByText(timeoutMessage)).toBeNull()
    storeKeys()
    // The wait is over already, yet this call has to count as one more ended wait, since that is
    // what makes the container look for keys.
    act(() => setWait(false)) // as a link does
    expectSignedIn(true)
  })

  it.each([
    ['succeeded', { loginResponse: { success: true, redirect: '/' } }],
    ['failed', { error: new Error('No') }],
  ])('is over once the sign-in has %s', (_, outcome) => {
    visit.show(outcome)
    // Only the first outcome has a `loginResponse`; after the error the visitor stays at the login
    // form.
    expectSignedIn('loginResponse' in outcome)
    pass(200_000)
    expect(screen.queryByText(timeoutMessage)).toBeNull()
  })

  it('looks for the keys when the phone shell comes back', () => {
    const resume = () => act(() => void document.dispatchEvent(new Event('resume')))
    // This first look finds no keys, and the waiting goes on.
    resume()
    pass(1000)
    expect(isFormShown()).toBe(false)
    resume()
    pass(999)
    // The keys arrive 999 ms after the second resume and still count, because they are read when
    // the delay ends, not when it starts.
    storeKeys()
    expectSignedIn(false)
    pass(1)
    expectSignedIn(true)
  })

  it('stops listening when it goes', () => {
    visit.show({ hasLeft: true })
    storeKeys()
    document.dispatchEvent(new Event('resume'))
    pass(1000)
    expectSignedIn(false)
  })

  // `persisted` is true only for a page brought back from the browser's back-forward cache; an
  // ordinary `pageshow` leaves the wait alone.
  it.each([false, true])('ends when the member comes back to the page, with keys: %s', (hasKeys) => {
    if (hasKeys) storeKeys()
    const show = (persisted: boolean) =>
      act(() => void window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted })))
    show(false)
    expect(isFormShown()).toBe(false)
    show(true)
    expectSignedIn(hasKeys)
  })
})
