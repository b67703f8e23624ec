/*
 * Drives the toasts through a rendered page with fake timers. A component inside the provider
 * hands the queue and the function for errors out to the tests, which add toasts, let time pass
 * and look for their text. A toast that is leaving still counts as shown, so the checks for its
 * end wait until its exit is over, too.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { AppRouter, createAppRouter } from 'kits/router/AppRouter'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import type { ToastQueue } from './queue'
import { retractOnce } from './retraction'
import { PushNotificationToast, SavingToast, ToastProvider, useErrorSnackbar, useSnackbar } from './toastIndex'

/**
 * Set whenever `Caller` renders, so a test has to render the page before it uses them.
 */
let queue: ToastQueue
let enqueueError: (value: unknown) => void
function Caller() {
  queue = useSnackbar()
  enqueueError = useErrorSnackbar().enqueueError
  return null
}

/**
 * Shared by all tests: where one of them has led the history, it stays for the next.
 */
const { router, history } = createAppRouter({ inMemory: true })
const page = (children?: ReactNode) => (
  <ThemeProvider theme={defaultTheme}>
    <AppRouter router={router} history={history} getUserConfirmation={() => {}}>
      <ToastProvider>
        <Caller />
        {children}
      </ToastProvider>
    </AppRouter>
  </ThemeProvider>
)
/** In steps, since what one timer changes may start the next. */
const pass = (ms: number) => {
  // Rounds up to whole steps: 250 would let 300 ms go by.
  for (let step = 0; step < ms; step += 100) act(() => vi.advanceTimersByTime(100))
}
const isShown = (text: string) => screen.queryByText(text) !== null

beforeEach(() => {
  vi.useFakeTimers()
})

test('a toast hides 5 s after it was shown, or after the member has left it', () => {
  render(page())
  act(() => {
    queue.enqueueSnackbar('read')
    queue.enqueueSnackbar('unread')
    queue.enqueueSnackbar('lasting', { persist: true })
  })
  pass(4900)
  expect(screen.getAllByRole('button', { name: 'Close' }), 'nobody ends by hand what lasts').toHaveLength(2)
  // Testing Library sends a pointerover along with this, and that is what the toast listens to.
  fireEvent.pointerEnter(screen.getByText('read'))
  pass(20_000)
  expect([isShown('read'), isShown('unread'), isShown('lasting')]).toEqual([true, false, true])
  fireEvent.pointerLeave(screen.getByText('read'))
  pass(4900)
  expect(isShown('read')).toBe(true)
  // The time ends 5 s after the pointer has left and the exit takes 200 ms more: gone at 5.2 s,
  // looked for at 5.3 s.
  pass(400)
  expect([isShown('read'), isShown('lasting')]).toEqual([false, true])
})

test('a failure waits for a member who has gone to another page, while news go', () => {
  // Stands before the first render, since the toast reads it while it is drawn.
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  render(page())
  act(() => {
    queue.enqueueSnackbar('news')
    enqueueError('failure')
  })
  pass(20_000)
  expect([isShown('news'), isShown('failure')]).toEqual([false, true])
  hidden.mockRestore()
  // Has the toast read `document.hidden` again. Its 5 s begin here, not when it was added.
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  pass(4900)
  expect(isShown('failure')).toBe(true)
  pass(400)
  expect(isShown('failure')).toBe(false)
})

test('failures that may be taken back stay until that is clear, and those that say the same share a toast', async () => {
  render(page())
  // Three failures with the same words, each with a promise that the test resolves by hand. A
  // promise runs its function at once, so `settle` is already the real one when it is returned.
  const [first, second, third] = [1, 2, 3].map(() => {
    const failure = new Error('Lost')
    let settle = (_isDone: boolean) => {}
    retractOnce(failure, new Promise((resolve) => (settle = resolve)))
    act(() => void enqueueError(failure))
    return settle
  })
  // The async `act` lets what waits for the promise run before the test goes on.
  const settle = (end?: (isDone: boolean) => void, isDone = true) => act(async () => end?.(isDone))
  const count = () => screen.queryAllByText('Lost').length
  expect(count()).toBe(1)
  // One doubt is gone and two are left, so even a minute doesn't end the toast.
  await settle(third)
  pass(60_000)
  expect(count()).toBe(1)
  // This failure stands, so from now on the toast tells of something true.
  await settle(first, false)
  pass(60_000)
  // The last doubt goes. As one failure stands, the toast isn't closed at once; its 5 s begin
  // here.
  await settle(second)
  pass(4900)
  expect(count(), 'one of them wasn’t done').toBe(1)
  pass(400)
  expect(count()).toBe(0)

  for (const name of ['a', 'b']) {
    const failure = new Error('Gone')
    // Never resolves, so the toast stays in doubt and it is the button that takes it away.
    retractOnce(failure, new Promise(() => {}))
    act(() => void queue.enqueueSnackbar(name))
    act(() => void enqueueError(failure))
  }
  fireEvent.click(screen.getAllByRole('button', { name: 'Close' }).at(-1)!)
  pass(300)
  expect(isShown('Gone')).toBe(false)
})

test('a toast that follows another in its last moment stays for as long as any', () => {
  render(page())
  act(() => void queue.enqueueSnackbar('first', { key: 'saved' }))
  pass(4900)
  // The first toast's timer fires at 5 s, when the second is in the list but not drawn yet. What
  // it closes is the very object it was drawn from, which is no longer there, so the second stays.
  act(() => {
    queue.enqueueSnackbar('second', { key: 'saved' })
    vi.advanceTimersByTime(100) // before it is drawn
  })
  pass(4000)
  expect([isShown('first'), isShown('second')]).toEqual([false, true])
})

test('a toast that takes the place of another under the pointer stays there, too', () => {
  render(page())
  act(() => void queue.enqueueSnackbar('first', { key: 'saved' }))
  // The same key but a new id, so a new element is drawn, which doesn't know yet that the pointer
  // is over it.
  act(() => void queue.enqueueSnackbar('second', { key: 'saved' }))
  // browsers name what was around the first one as the place that the pointer comes from
  fireEvent.pointerOver(screen.getByText('second'), { relatedTarget: document.querySelector('.toast-container') })
  pass(20_000)
  expect(isShown('second')).toBe(true)
})

test('an eleventh toast waits for its place, unless it holds work', () => {
  render(page())
  act(() => {
    for (let number = 1; number <= 11; number++) queue.enqueueSnackbar(`toast ${number}`)
    queue.enqueueSnackbar('upload', { persist: true, holdsWork: true })
  })
  expect([isShown('toast 10'), isShown('toast 11'), isShown('upload')]).toEqual([true, false, true])
  // The fourth button belongs to toast 4; the upload has none, since it persists.
  fireEvent.click(screen.getAllByRole('button', { name: 'Close' })[3]!)
  // After the 200 ms of its exit toast 4 is out of the list, and toast 11 gets the tenth place.
  pass(300)
  expect([isShown('toast 4'), isShown('toast 5'), isShown('toast 11')]).toEqual([false, true, true])
})

test('while something is saved, nothing more can be typed, also when another toast leaves', () => {
  const writer = <textarea key="text" aria-label="Text" />
  const { rerender } = render(page([writer, <SavingToast key="toast" />]))
  /** The page gets the key. */
  const type = (options?: object) => fireEvent.keyDown(screen.getByLabelText('Text'), { key: 'a', ...options })
  pass(300)
  // `fireEvent` returns false where the default was prevented: the plain key is swallowed, the
  // shortcut gets through.
  expect([type(), type({ ctrlKey: true })]).toEqual([false, true])
  act(() => void queue.enqueueSnackbar('other'))
  pass(6000)
  expect([isShown('other'), type()]).toEqual([false, false])
  rerender(page(writer))
  // The text is still on the screen while the key already reaches the page.
  expect([isShown('Saving...'), type()]).toEqual([true, true]) // at once
})

test('the saving toast outlives a change of screens that both save', () => {
  const { rerender } = render(page(<SavingToast key="first" message="Saving the room" />))
  rerender(page())
  // A short gap in which nothing is saved, as between two screens.
  pass(100)
  rerender(page(<SavingToast key="second" message="Saving the menu" />))
  pass(10_000)
  expect([isShown('Saving the room'), isShown('Saving the menu')]).toEqual([false, true])
  const last = <SavingToast key="third" message="Saving the form" />
  // The other order: the third is there before the second goes, and must not be closed along with
  // it.
  rerender(page([<SavingToast key="second" message="Saving the menu" />, last]))
  rerender(page([last]))
  pass(400)
  expect(isShown('Saving the form')).toBe(true)
  rerender(page())
  pass(400)
  expect(isShown('Saving the form')).toBe(false)
})

test.each([
  [new Error('Too large'), 'Too large'],
  ['No connection', 'No connection'],
  [undefined, 'undefined'],
])('the failure %s is told as %s', (failure, text) => {
  render(page())
  act(() => enqueueError(failure))
  // The text of the whole box, so the icons must add none.
  expect(screen.getByRole('alert').textContent).toBe(text)
})

test('a push message leads to its chat and takes the other toasts with it, but none that holds work', () => {
  render(page())
  const data = { additionalData: { content_url: '/rooms/5/chat', from_user_name: 'Ada Berg', message: 'Lunch?' } }
  act(() => {
    // Both persist, so no time runs out for them and the press alone decides.
    queue.enqueueSnackbar('other', { persist: true })
    queue.enqueueSnackbar('upload', { persist: true, holdsWork: true })
    queue.enqueueSnackbar('', { persist: true, content: (key) => <PushNotificationToast id={key} data={data} /> })
  })
  // The button's name is made of title and text; the avatar must add nothing to it.
  fireEvent.click(screen.getByRole('button', { name: 'Ada Berg Lunch?' }))
  pass(400)
  expect(history.location.pathname).toBe('/rooms/5/chat')
  expect([isShown('other'), isShown('Lunch?'), isShown('upload')]).toEqual([false, false, true])
  // Without a key even those that hold work are closed, unlike with `makeRoom`.
  act(() => queue.closeSnackbar()) // as a sign-out does
  pass(400)
  expect(isShown('upload')).toBe(false)
})
