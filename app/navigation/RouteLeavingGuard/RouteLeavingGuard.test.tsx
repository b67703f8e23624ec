/*
 * Drives the guards through a real router and the real confirmation dialog, with an in-memory
 * history in place of the browser's. Each test starts on `/write` by way of `open`, pushes another
 * location and then checks the question, the path and what is left in the document. Answers take
 * effect in a later task, so what follows a click or Escape is polled for, whereas a route that
 * nobody guards has changed as soon as `push` returns.
 */
import { act, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import 'kits/editor/modals/ModalEntry'
import { ModalProvider } from 'kits/editor/modals/modalIndex'
import { AppRouter, createAppRouter } from 'kits/router/AppRouter'
import { leaveUnasked } from 'kits/router/LeaveGate'
import type { Settings } from 'kits/settings-theme/settingsIndex'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { expect, test } from 'vitest'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { RouteDelayedRedirect, RouteLeavingGuard, StaysOverRoutes } from '.'
import { UserConfirmation } from './UserConfirmation'

const guard = <RouteLeavingGuard when />

/**
 * `UserConfirmation` draws in a root of its own, outside this tree, so theme, settings and history
 * are handed to it directly. `app` may be empty but not absent, since its dark mode flag is read.
 */
function open(guarded = guard, languageMap: Record<string, string> = {}) {
  const settings = { app: {}, languageMap } as Settings
  const { router, history } = createAppRouter({ inMemory: true, start: '/write' })
  render(
    <AppRouter
      router={router}
      history={history}
      getUserConfirmation={(message, answer) => UserConfirmation(message, answer, defaultTheme, settings, history)}
    >
      {guarded}
    </AppRouter>,
  )
  return history
}
const findQuestion = () => screen.findByText('Are you sure you want to leave this route unsaved?')
/**
 * `UserConfirmation` removes its container last, after it has given the answer; a count of 0
 * therefore also means that the router has been answered.
 */
const containers = () => document.querySelectorAll('[custom-confirmation-navigation]').length

test('a plugin’s page hears that it closes only after the question about unsaved content', async () => {
  const heard: unknown[] = []
  // The path is noted as each message arrives, which shows whether it came before or after the
  // change of route.
  const listen = ({ data }: MessageEvent) => heard.push([data, history.location.pathname])
  window.addEventListener('message', listen)
  const history = open(
    <>
      {guard}
      <RouteDelayedRedirect />
    </>,
  )
  act(() => history.push('/next'))
  await findQuestion()
  await userEvent.keyboard('{Escape}')
  await expect.poll(containers).toBe(0)

  act(() => history.push('/next'))
  await findQuestion()
  // Neither the refusal before nor the question now open has sent the message: a guard that is
  // refused ends the attempt before the delayed redirect gets its turn.
  expect(heard).toEqual([])
  await userEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  await expect.poll(() => history.location.pathname).toBe('/next')
  // Sent once, and while the route was still `/write`: the page has its 200 ms before the path
  // changes.
  expect(heard).toEqual([['delayed-route-redirect', '/write']])
  expect(containers()).toBe(0)
  window.removeEventListener('message', listen)
})

test('the question goes when its route is left without an answer', async () => {
  const history = open()
  act(() => history.push('/next'))
  await findQuestion()
  act(() => leaveUnasked(() => history.push('/logout')))
  // The change of route reaches `history.listen` in `UserConfirmation`, which finishes with
  // `mayLeave` still false and clears up in a timeout. That late "no" must not undo the way to
  // `/logout`.
  await expect.poll(containers).toBe(0)
  expect(history.location.pathname).toBe('/logout')
  // and the next one is asked again
  act(() => history.push('/next'))
  await findQuestion()
  await userEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  await expect.poll(() => history.location.pathname).toBe('/next')
})

test('the question is asked in the member’s language', async () => {
  // The keys are phrase ids: the first is the title that `Dialog` translates, the second names the
  // button.
  const history = open(guard, { unsaved_content: 'Nicht gespeicherte Inhalte', confirm: 'Bestätigen' })
  act(() => history.push('/next'))
  await screen.findByRole('dialog', { name: /^Nicht gespeicherte Inhalte/ })
  await userEvent.click(await screen.findByRole('button', { name: 'Bestätigen' }))
  await expect.poll(() => history.location.pathname).toBe('/next')
})

test('what stays over another route is not asked about', () => {
  const history = open(<StaysOverRoutes value={true}>{guard}</StaysOverRoutes>)
  act(() => history.push('/next'))
  // No waiting here: within `StaysOverRoutes` the guard renders no `Prompt`, so nothing can hold
  // the push back.
  expect(history.location.pathname).toBe('/next')
})

function GuardedLetter() {
  useMakeWayForRoute()
  return guard
}

test('on the same screen, a modal that makes way for the route asks by itself, and once', async () => {
  const history = open(
    <ThemeProvider theme={defaultTheme}>
      <ModalProvider open defaultModalProps={{ title: 'Letter' }} defaultModalBody={GuardedLetter} />
    </ThemeProvider>,
  )
  const modal = await screen.findByRole('dialog', { name: 'Letter' })
  // Both differ from `/write` in the hash alone, so the screen stays the same while the location
  // changes twice.
  for (const part of ['/write#second', '/write#third']) act(() => history.push(part))
  // `findByText` fails on more than one match, so this also proves that two pushes led to a single
  // question.
  await findQuestion()
  expect(modal.isConnected).toBe(true)
  await userEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  // `hidden` counts dialogs that are kept from assistive technology as well, such as one lying
  // beneath another.
  await expect.poll(() => screen.queryAllByRole('dialog', { hidden: true })).toEqual([])
})

test('a modal with unsaved content goes with the route that its member has agreed to leave', async () => {
  const history = open(
    <ThemeProvider theme={defaultTheme}>
      <ModalProvider open defaultModalProps={{ title: 'Letter' }} defaultModalBody={() => guard} />
    </ThemeProvider>,
  )
  const modal = await screen.findByRole('dialog', { name: 'Letter' })
  // This body does nothing about routes itself. The guard passes the closing of its enclosing
  // modal to `Prompt` as `onLeft`, so the letter stays while the question is open and goes after
  // the yes.
  act(() => history.push('/next'))
  await findQuestion()
  expect(modal.isConnected).toBe(true)
  await userEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  await expect.poll(() => modal.isConnected).toBe(false)
  expect(history.location.pathname).toBe('/next')
})
