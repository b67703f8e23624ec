/*
 * Drives the repeat field as a member would, through its select, the radio buttons for the end and
 * the custom dialog. `Field` plays the parent that holds the rule, and `draw` mounts it in a post
 * store and returns helpers for picking and pressing. Rules and moves in seconds land in the one
 * list `reported`, so the tests can check their order as well.
 */
import { screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { StrictMode, useState } from 'react'
import { createPostStore } from 'tests/createPostStore'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterEach, expect, test, vi } from 'vitest'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import type { Recurring } from './RecurrenceRule'
import { Repeat } from './Repeat'

// One test sets the time zone, which must not reach the dates of the next.
afterEach(() => vi.unstubAllEnvs())

/** Holds the rule of an event on Tuesday 5 March 2024 at 10:30. */
function Field({ initial, report }: { initial: Recurring; report: (change: unknown) => void }) {
  const [recurring, setRecurring] = useState(initial)
  const change = (next: Recurring) => {
    report(next)
    setRecurring(next)
  }
  // Local time, so it is the same Tuesday in whatever zone the test runs; months count from 0.
  const startDatetime = new Date(2024, 2, 5, 10, 30)
  return <Repeat {...{ startDatetime, recurring }} onChange={change} onStartDateTimeChange={report} />
}

/**
 * `given` is spread last, so a test can override the state of the post, such as its edit mode.
 */
function draw(initial: Recurring, given: Partial<PostContextState> = {}) {
  const reported: unknown[] = []
  const setEventEditMode = vi.fn()
  const { post } = createPostStore({ setEventEditMode, ...given })
  renderWithTenant(
    <StrictMode>
      <PostContext value={post}>
        <Field initial={initial} report={(change) => reported.push(change)} />
      </PostContext>
    </StrictMode>,
  )
  const user = userEvent.setup()
  // The options are looked for after the click and waited for, as the list has to open first.
  const pick = async (field: string, option: string) => {
    await user.click(await screen.findByRole('combobox', { name: field }))
    await user.click(await screen.findByRole('option', { name: option }))
  }
  const press = async (name: string) => user.click(await screen.findByRole('button', { name }))
  return { user, pick, press, reported, setEventEditMode }
}

/**
 * The usual end of a weekly rule: 4 June is 13 weeks after 5 March. Of `until` and `count` one is
 * set and the other null.
 */
const everyTuesday = { repeat: 'weekly', interval: 1, weekDays: 'TU', until: '2024-06-04', count: null } as const

test('a usual repetition gets an end, which whole numbers within the limit change', async () => {
  const { user, pick, reported, setEventEditMode } = draw('none')
  await pick('Repeat', 'Weekly on Tuesday')
  expect(reported).toEqual([everyTuesday])
  // Choosing a repetition makes the edit count for the whole series.
  expect(setEventEditMode).toHaveBeenCalledExactlyOnceWith('all')

  const count = await screen.findByRole<HTMLInputElement>('spinbutton', { name: 'Number of occurrences' })
  // The number can't be edited while the series ends on a date.
  expect(count.disabled).toBe(true)
  await user.click(screen.getByRole('radio', { name: /occurrences/ }))
  expect(reported.at(-1)).toEqual({ ...everyTuesday, until: null, count: 13 })
  // Returns the text in the field after it is left and the count reported last, which shows
  // whether both agree.
  const leaveWith = async (text: string) => {
    await user.clear(count)
    await user.type(count, `${text}{Tab}`)
    return [count.value, (reported.at(-1) as typeof everyTuesday).count]
  }
  expect(await leaveWith('8')).toEqual(['8', '8'])
  // 0 and the empty text are not taken over: the 8 from before comes back.
  expect(await leaveWith('0')).toEqual(['8', '8'])
  expect(await leaveWith('')).toEqual(['8', '8'])
  // 60 is cut to the limit and reported as a number, while the 8 within the limit stayed the text
  // that was typed.
  expect(await leaveWith('60')).toEqual(['52', 52])
  await screen.findByText('Limit exceeded! Limit for weekly occurrences is 52')

  await pick('Repeat', 'Every weekday (Monday to Friday)') // keeps the end
  expect(reported.at(-1)).toEqual({ ...everyTuesday, weekDays: 'MO,TU,WE,TH,FR', until: null, count: 52 })
  await pick('Repeat', 'Daily')
  // A new unit drops the 52 weeks, and the daily rule gets its own usual end, 30 days after the
  // start.
  expect(reported.at(-1)).toEqual({ repeat: 'daily', interval: 1, until: '2024-04-04', count: null })

  const lastDay = screen.getByRole('textbox', { name: 'Last day' })
  await user.clear(lastDay)
  // The month comes first, so this is 4 March, one day too early, and the end is moved to the
  // start.
  await user.type(lastDay, '03/04/2024{Tab}')
  expect(reported.at(-1)).toMatchObject({ until: '2024-03-05' }) // not before the event
  await pick('Repeat', 'Does not repeat')
  expect(reported.at(-1)).toBe('none')
})

test('a rule that moves the event asks first, and is told together with the move', async () => {
  // In this zone the clocks go forward on 10 March 2024, between the first and the second Tuesday
  // of the month.
  vi.stubEnv('TZ', 'America/New_York')
  const { pick, press, reported } = draw(everyTuesday)
  await pick('Repeat', 'Custom')
  const dialog = await screen.findByRole('dialog', { name: 'Make recurring' })
  // The dialog starts from the weekly rule that was in force, its day included.
  expect(await within(dialog).findByRole('button', { name: 'Tuesday', pressed: true })).toBeTruthy()
  await pick('Unit', 'month(s)')
  await pick('Week of the month', 'second')
  await press('OK')
  await screen.findByText(/will modify the date of the original event/)
  await press('Cancel')
  await waitFor(() => expect(screen.queryByText(/will modify the date/)).toBeNull())
  // The one report is the basis from opening the dialog. Cancelling the question sends neither the
  // rule nor the move, and the dialog stays open for the next try.
  expect(reported).toEqual([everyTuesday])

  await press('OK')
  await press('Confirm')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  // The rule comes first, then the move from 5 to 12 March: 604,800 seconds less the lost hour,
  // 601,200.
  expect(reported.slice(1)).toEqual([
    {
      repeat: 'monthly',
      interval: 1,
      monthRepeatType: 'weekOfMonthDayOfWeek',
      pos: 2,
      weekDays: 'TU',
      until: '2025-03-05',
      count: null,
    },
    7 * 86_400 - 3600, // summer time has begun
  ])
})

test('a dialog that is cancelled brings back the rule that was shown before', async () => {
  // The day stands first and is a text, as in the usual monthly rule; otherwise it would be shown
  // as a custom one.
  const monthly = { day: '5', repeat: 'monthly', interval: 1, until: null, count: 12 } as const
  const { user, pick, press, reported } = draw(monthly)
  await pick('Repeat', 'Custom')
  await press('Thursday')
  const lastDay = screen.getByRole('textbox', { name: 'Last day' })
  await user.clear(lastDay)
  await user.type(lastDay, 'June')
  // An end that can't be read keeps the dialog open and takes the focus back to its field.
  await press('OK')
  expect(screen.getByRole('alert').textContent).toMatch(/can’t be read/)
  expect(document.activeElement).toBe(lastDay)
  await press('Cancel')
  // A monthly rule is no basis for the dialog, so a plain weekly one is reported on opening.
  // Thursday was never confirmed and doesn't appear.
  expect(reported).toEqual([{ repeat: 'weekly', interval: 1, until: '2024-06-04', count: null }, monthly])
  await screen.findByRole('combobox', { name: 'Repeat' })
  expect(screen.getByText('Monthly on 5 day of month')).toBeTruthy()
})

test('one event of a series has no repetition of its own', () => {
  draw(everyTuesday, { mode: 'edit', eventEditMode: 'only_one' })
  expect(screen.queryByRole('combobox')).toBeNull()
})
