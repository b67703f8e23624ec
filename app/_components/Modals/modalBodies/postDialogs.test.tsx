/*
 * Works the dialogs that keep a draft, schedule a post and cancel a schedule, each opened or
 * triggered by a small button component. The scheduling tests take their post from
 * `createPostStore`, whose `steps` record what the store went through, in order. Together with
 * `sent` they show whether an attempt was stopped in the browser or refused by the server, and the
 * path shows whether the member was led away.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { createPostStore } from 'tests/createPostStore'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { useScheduledPost } from '~/_components/Post/PublishMenu/useScheduledPost'
import { useSchedulePostMenuAction } from '~/_components/Post/PublishMenu/useSchedulePostMenuAction'

const isOpen = () => !!screen.queryByRole('dialog')

function Opener({ onKeepCallback }: { onKeepCallback: () => unknown }) {
  const { openModal } = useModal()
  return (
    <button
      type="button"
      onClick={() => openModal(ModalTypes.manageDraft, {}, { onKeepCallback, onDiscardCallback: onKeepCallback })}
    >
      Close
    </button>
  )
}

test('a draft is kept only once its last words have arrived', async () => {
  // Each call of the callback puts the means to settle its own promise here, so `end` always
  // belongs to the latest attempt: with an error it rejects, without one it resolves.
  let end = (_failure?: Error) => {}
  const onKeepCallback = vi.fn(
    () =>
      new Promise<void>((resolve, reject) => {
        end = (failure) => (failure ? reject(failure) : resolve())
      }),
  )
  renderWithTenant(<Opener onKeepCallback={onKeepCallback} />)
  await userEvent.click(screen.getByText('Close'))
  const keep = await screen.findByRole('button', { name: 'Keep draft' })
  // The second click comes while the first attempt is pending and must not begin another.
  await userEvent.dblClick(keep)
  expect(onKeepCallback).toHaveBeenCalledOnce()
  await act(async () => end(new Error('No connection')))
  expect(await screen.findByText('No connection')).toBeTruthy()

  // After a failure the same button works again. The dialog stays until the promise resolves, not
  // merely until the click.
  await userEvent.click(keep)
  expect(isOpen()).toBe(true)
  await act(async () => end())
  expect(isOpen()).toBe(false)
})

function Schedule() {
  const { onSchedulePostClick } = useSchedulePostMenuAction()
  return (
    <button type="button" onClick={onSchedulePostClick}>
      Later
    </button>
  )
}

test('a post is scheduled with its newest text, and nothing changes when the server refuses', async () => {
  const tenant = createTenant()
  tenant.reply('UpdatePostDraft', { error: 'Not in this room' })
  // Two obstacles at once: uploads are pending, and the event starts at 2 but ends at 1. The
  // uploads are reported first, and the dates only once those are done.
  const { post, steps } = createPostStore({
    saved: { id: 9, draft: true, room: { id: 4 } } as SavedPost,
    getEnteredContent: () => ({ form: { event_datetime: { value: { start_datetime: 2, end_datetime: 1 } } } }),
    hasPendingUploads: true,
  })
  const { history, sent } = renderWithTenant(
    <PostContext value={post}>
      <Schedule />
    </PostContext>,
    { tenant },
  )
  await userEvent.click(screen.getByText('Later'))
  const preset = await screen.findByRole('button', { name: /Tomorrow morning/ })
  await userEvent.click(preset)
  expect(await screen.findByText(/still being uploaded/)).toBeTruthy()
  post.set({ hasPendingUploads: false })
  await userEvent.click(preset)
  expect(await screen.findByText('The event ends before it starts')).toBeTruthy()
  // Both refusals come before any request.
  expect(sent).toEqual([])

  // The content is replaced while the dialog is open, so the next click passes only if it is read
  // anew.
  post.set({ getEnteredContent: () => ({}) })
  await userEvent.click(preset)
  expect(await screen.findByText('Not in this room')).toBeTruthy()
  await waitFor(() => expect(screen.queryByText('Scheduling the post...')).toBeNull())
  // Three clicks have led to a single save, and the server's refusal leaves the member on the same
  // screen. In the next attempt 'stop' follows the save, as the server agrees.
  expect([steps, history.location.pathname]).toEqual([['alone', 'alone', 'save'], '/'])

  tenant.reply('UpdatePostDraft', {
    body: { data: { updatePostDraft: { __typename: 'Post', id: 9, scheduledDraft: true } } },
  })
  await userEvent.click(preset)
  await waitFor(() => expect(isOpen()).toBe(false))
  expect([steps, history.location.pathname]).toEqual([
    ['alone', 'alone', 'save', 'alone', 'save', 'stop'],
    '/scheduled/9',
  ])
  const tomorrow = new Date()
  tomorrow.setDate(tomorrow.getDate() + 1)
  // `setHours` returns milliseconds and the server gets seconds, hence the division. The hour is
  // 8:00 in the device's time zone.
  expect(sent.at(-1)).toMatchObject({
    UpdatePostDraft: {
      input: { postId: 9, scheduledTime: tomorrow.setHours(8, 0, 0, 0) / 1000 },
    },
  })
})

test('a post can’t be scheduled for a date that was typed before one that can’t be read', async () => {
  const { post } = createPostStore({ saved: { id: 9, draft: true, room: { id: 4 } } as SavedPost })
  renderWithTenant(
    <PostContext value={post}>
      <Schedule />
    </PostContext>,
  )
  await userEvent.click(screen.getByText('Later'))
  await userEvent.click(await screen.findByRole('button', { name: 'Another time' }))
  const date = await screen.findByRole('textbox', { name: 'Another time' })
  await userEvent.type(date, '12/31/2098')
  expect(screen.getByRole('button', { name: 'Schedule' })).toBeTruthy()
  // This leaves '12/31/209x' in the field. The date that could be read a moment ago must not
  // remain on offer.
  await userEvent.type(date, '{Backspace}x{Tab}')
  expect(screen.queryByRole('button', { name: 'Schedule' })).toBeNull()
  expect(screen.getByRole('alert').textContent).toMatch(/can’t be read/)
})

test('a time that has passed since the dialog was opened is refused once, until another one is chosen', async () => {
  // Only `Date` is faked: the timers that the queries wait with have to keep running. Months count
  // from 0, so this is 22 December, 17:00.
  vi.useFakeTimers({ now: new Date(2026, 11, 22, 17), toFake: ['Date'] })
  const { post, steps } = createPostStore({
    saved: { id: 9, draft: true, room: { id: 4 } } as SavedPost,
    getEnteredContent: () => ({}),
  })
  const tenant = createTenant()
  // The server's refusal keeps the dialog open, so that one dialog can live through all the
  // changes of the clock below.
  tenant.reply('UpdatePostDraft', { error: 'Not in this room' })
  const { sent } = renderWithTenant(
    <PostContext value={post}>
      <Schedule />
    </PostContext>,
    { tenant },
  )
  const press = async (name: string | RegExp) => userEvent.click(await screen.findByRole('button', { name }))
  const told = () => screen.queryAllByRole('alert').map(({ textContent }) => textContent)
  const isOver = 'This time has already passed.'
  await press('Later')
  await press(/Tomorrow afternoon/)
  await screen.findByText('Not in this room')
  // Compared again further down: times that are refused as passed must add neither a request nor a
  // step.
  const before = [sent.length, ...steps]

  // The presets date from the opening, so "Tomorrow morning" still means 23 December, 8:00, an
  // hour ago by now.
  vi.setSystemTime(new Date(2026, 11, 23, 9))
  await press(/Tomorrow morning/)
  expect(told()).toEqual([isOver])
  await press('Another time')
  const date = await screen.findByRole('textbox', { name: 'Another time' })
  const time = screen.getByLabelText('Another time time')
  fireEvent.change(date, { target: { value: '12/24/2026' } })
  fireEvent.change(time, { target: { value: '08:00' } })
  expect(told()).toEqual([])

  // The time entered above, 24 December at 8:00, was still ahead when it was chosen and is an hour
  // past now. The afternoon preset, 23 December at 13:00, is past too, and its refusal replaces
  // the earlier one instead of joining it.
  vi.setSystemTime(new Date(2026, 11, 24, 9))
  await press('Schedule')
  expect(told()).toEqual([isOver])
  await press(/Tomorrow afternoon/)
  expect(told()).toEqual([isOver])
  expect([sent.length, ...steps]).toEqual(before)
  // One minute ahead of the clock is enough.
  fireEvent.change(time, { target: { value: '09:01' } })
  expect(told()).toEqual([])
  await press('Schedule')
  await screen.findByText('Not in this room')
  expect(sent.at(-1)).toMatchObject({
    UpdatePostDraft: { input: { scheduledTime: new Date(2026, 11, 24, 9, 1).getTime() / 1000 } },
  })
})

function Unschedule() {
  const { cancelScheduledPost } = useScheduledPost()
  return (
    <button type="button" onClick={cancelScheduledPost}>
      Not yet
    </button>
  )
}

test('a schedule that can’t be cancelled stays, with the reason', async () => {
  const tenant = createTenant()
  tenant.reply('CancelScheduledPost', { error: 'Too late', times: 1 })
  const { post } = createPostStore({ saved: { id: 9, scheduledDraft: true } as SavedPost })
  const { history } = renderWithTenant(
    <PostContext value={post}>
      <Unschedule />
    </PostContext>,
    { tenant },
  )
  await userEvent.click(screen.getByText('Not yet'))
  expect(await screen.findByText('Too late')).toBeTruthy()
  // The path is unchanged: only a cancelled schedule may lead elsewhere.
  expect(history.location.pathname).toBe('/')
})
