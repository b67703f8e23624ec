/*
 * Presses buttons that run work through the toast hooks and checks what the member is told, where,
 * and whether the surrounding element closes. Small components each stand for one way of using the
 * hooks, drawn inside a theme and a toast provider. Their work returns promises that a test
 * settles by hand, so it can press, type or remove the component while something is still under
 * way. A failure may also carry a later answer, given after the rejection, that the work was done
 * after all.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { endStay, forgetStay } from 'kits/session-native/stay'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { expect, test, vi } from 'vitest'
import { retractOnce } from './retraction'
import { ToastProvider, useAction, useErrorSnackbar } from './toastIndex'
import { useFailureToast } from './useFailureToast'

/**
 * Makes an error and registers, through `retractOnce`, a promise of how it really went. A promise
 * runs its executor at once, so `settle` already holds the real resolver on return. `tellDone`
 * resolves it with true inside `act`, which lets React finish the resulting updates before the
 * test looks.
 */
function createDoubt(reason: string) {
  const failure = new Error(reason)
  let settle = (_isDone: boolean) => {}
  retractOnce(failure, new Promise((resolve) => (settle = resolve)))
  return { failure, tellDone: () => act(async () => settle(true)) }
}

/** Each press waits for its end. */
function createWork() {
  // Each call of `work` overwrites this, so `succeed` and `fail` reach the latest call alone. They
  // need a press before them: until then there is nothing to settle.
  let settle: { resolve: () => void; reject: (reason: Error) => void }
  const work = vi.fn(
    () =>
      new Promise<void>((resolve, reject) => {
        settle = { resolve, reject }
      }),
  )
  return {
    work,
    succeed: () => act(async () => settle.resolve()),
    fail: (reason: string) => act(async () => settle.reject(new Error(reason))),
    /** Fails for now. What comes back tells that all was done. */
    async leaveInDoubt(reason: string) {
      const { failure, tellDone } = createDoubt(reason)
      // Rejects with the very error that was registered, since the later answer belongs to that
      // object. `fail` makes a new error, for which no answer was registered.
      await act(async () => settle.reject(failure))
      return tellDone
    },
  }
}

type SaveProps = Parameters<typeof useAction>[0] & { name?: string; work: () => unknown }
function Save({ name = 'Save', work, ...options }: SaveProps) {
  // Taking `running` out calls its getter, which asks the hook to draw this component anew
  // whenever work starts or ends. Without that, `aria-busy` could go stale.
  const { run, running, error, forgetError } = useAction(options)
  return (
    <div>
      <input onChange={forgetError} />
      <button type="button" aria-busy={running} onClick={() => run(work)}>
        {name}
      </button>
      <output>{error}</output>
    </div>
  )
}

/** Shows no progress. */
function Row({ work, drawn }: { work: () => unknown; drawn: (run: unknown) => void }) {
  // Takes `run` alone and leaves the `running` getter untouched; `drawn` then counts the renders
  // and keeps the function passed in each.
  const { run } = useAction({ failure: 'toast' })
  drawn(run)
  return (
    <button type="button" onClick={() => run(work)}>
      Save
    </button>
  )
}

/** For what no button runs. */
function Attempt({ work }: { work: () => unknown }) {
  const { attempt } = useFailureToast('attempt')
  return (
    <button type="button" onClick={() => attempt(work)}>
      Save
    </button>
  )
}

/** Tells its failure by itself. */
function Plain({ work }: { work: () => Promise<void> }) {
  const { enqueueError } = useErrorSnackbar()
  return (
    <button type="button" onClick={() => work().catch(enqueueError)}>
      Save
    </button>
  )
}

/** Tells one after the other. */
function Report({ failures }: { failures: Error[] }) {
  const { tellFailure } = useFailureToast('report')
  return (
    <button type="button" onClick={() => tellFailure(failures.shift())}>
      Report
    </button>
  )
}

/**
 * Called without children, it removes the component under test but keeps the provider, so a toast
 * can still appear after its caller has gone.
 */
const page = (children?: ReactNode) => (
  <ThemeProvider theme={defaultTheme}>
    <ToastProvider>{children}</ToastProvider>
  </ThemeProvider>
)
const press = (name = 'Save') => userEvent.click(screen.getByRole('button', { name }))
const isBusy = () => screen.getByRole('button', { name: 'Save' }).getAttribute('aria-busy') === 'true'
const toasts = () => screen.queryAllByRole('alert').map(({ textContent }) => textContent)

test('a double click counts once, however quickly the first press is done', async () => {
  const work = vi.fn(async () => {})
  render(page(<Save failure="here" work={work} />))
  await userEvent.dblClick(screen.getByRole('button', { name: 'Save' }))
  expect(work).toHaveBeenCalledTimes(1)
  await press()
  expect(work).toHaveBeenCalledTimes(2)
  // Moves the clock 600 ms on, past the 500 ms in which a repeated click is ignored. The click
  // below has `detail` 2 and still counts, giving the third call.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 600)
  fireEvent.click(screen.getByRole('button', { name: 'Save' }), { detail: 2 }) // the first click was on what stood here before
  expect(work).toHaveBeenCalledTimes(3)
})

test('one press counts at a time; a failure stands here until the next try, and nothing more runs once it is done', async () => {
  const { work, succeed, fail } = createWork()
  const close = vi.fn()
  render(page(<Save failure="here" close={close} work={work} />))
  await press()
  await press()
  expect([work.mock.calls.length, isBusy()]).toEqual([1, true])
  await fail('Not today')
  expect([screen.getByRole('status').textContent, isBusy(), toasts()]).toEqual(['Not today', false, []])

  await press()
  expect(screen.getByRole('status').textContent).toBe('')
  await succeed()
  // With `close` given, success leaves the hook marked as running, so this press does nothing: two
  // calls of `work` in all, and one of `close`.
  await press()
  expect([work.mock.calls.length, close.mock.calls.length]).toEqual([2, 1])
})

// Each row gives a title, what happens after the component is removed, and the toasts expected.
// Both rows go through all three ways of telling a failure.
test.each([
  ['a toast tells whoever has left meanwhile', () => {}, ['Not today']],
  ['nobody hears of it once the member has signed out', () => endStay('over'), []],
])('%s', async (_, leave, told) => {
  for (const draw of [
    (work: () => unknown) => <Save failure="here" work={work} />,
    (work: () => unknown) => <Attempt work={work} />,
    (work: () => Promise<void>) => <Plain work={work} />,
  ]) {
    // Comes before `render`, because the error hook takes its stay once, when first drawn. The
    // ended stay of an earlier round would otherwise silence this one.
    forgetStay()
    const { work, fail } = createWork()
    const { rerender, unmount } = render(page(draw(work)))
    await press()
    // Removes the button while its work is pending. Even a failure meant for `here` must then
    // become a toast.
    rerender(page())
    leave()
    await fail('Not today')
    expect(toasts()).toEqual(told)
    unmount()
  }
})

test('a try takes back the toast of its own button, and of no other; what fails for one reason is told once', async () => {
  const [first, second] = [createWork(), createWork()]
  render(
    page([
      <Save key="first" failure="toast" name="First" work={first.work} />,
      <Save key="second" failure="toast" name="Second" work={second.work} />,
    ]),
  )
  await press('First')
  await first.fail('No first')
  await press('Second')
  await second.fail('No second')
  expect(toasts()).toEqual(['No first', 'No second'])
  await press('First')
  await vi.waitFor(() => expect(toasts()).toEqual(['No second']))
  // The first button now fails with the text that the second one's toast already shows. The text
  // serves as the key, so one toast remains rather than two.
  await first.fail('No second')
  expect(toasts()).toEqual(['No second'])
})

test('who shows no progress isn’t drawn anew for it, and keeps the same function', async () => {
  const { work, succeed } = createWork()
  const drawn = vi.fn()
  const { rerender } = render(page(<Row drawn={drawn} work={work} />))
  await press()
  await succeed()
  expect(drawn).toHaveBeenCalledOnce()
  rerender(page(<Row drawn={drawn} work={work} />))
  // Compares the arguments of both renders; functions are equal here only if they are the same
  // one.
  expect(drawn.mock.calls[1]).toEqual(drawn.mock.calls[0])
})

test('what turns out to be done closes, unless its member has written on or tried again', async () => {
  const { work, fail, leaveInDoubt } = createWork()
  const close = vi.fn()
  render(page(<Save failure="here" close={close} work={work} />))
  const told = () => screen.getByRole('status').textContent
  await press()
  const tellOfFirst = await leaveInDoubt('First lost')
  expect(told()).toBe('First lost')
  // Typing calls `forgetError`, so the first failure is no longer the told one and its late answer
  // closes nothing.
  await userEvent.type(screen.getByRole('textbox'), 'more')
  expect(told()).toBe('')
  await tellOfFirst()
  await press()
  const tellOfSecond = await leaveInDoubt('Second lost')
  await press()
  await fail('Refused')
  // By now 'Refused' has replaced the second failure, so this answer is ignored too and `close`
  // stays at 0 calls. The third failure below is still the told one when its answer comes: its
  // text goes and `close` is called once.
  await tellOfSecond()
  expect([told(), close.mock.calls.length]).toEqual(['Refused', 0])
  await press()
  const tellOfThird = await leaveInDoubt('Third lost')
  await tellOfThird()
  expect([told(), close.mock.calls.length]).toEqual(['', 1])
})

test('a toast goes once all turns out to be done, but not the one that has taken its place', async () => {
  const [first, second] = [createDoubt('First lost'), createDoubt('Second lost')]
  render(page(<Report failures={[first.failure, second.failure]} />))
  await press('Report')
  await press('Report')
  // Both failures were told under the key `report`, so the second toast stands where the first
  // did. The first one's answer must not take it away.
  await first.tellDone()
  expect(toasts()).toEqual(['Second lost'])
  await second.tellDone()
  await vi.waitFor(() => expect(toasts()).toEqual([]))
})
