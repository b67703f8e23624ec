/*
 * Draws the whole analytics screen against a simulated tenant and checks what is asked of the
 * server and what is shown. The `open` helper answers with figures for periods listed in `active`
 * and with a running status for others, so a test completes or withdraws a report by changing that
 * object. Fake timers drive the repeated asking: `pass` moves the clock, and `asked` lists the
 * inputs sent so far.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { LazyChartView } from '~/_components/Charts/LazyChartView'
import EngagementAnalyticsView from '.'

// fetched when first drawn
beforeAll(
  () =>
    Promise.all([
      LazyChartView.fetchCode(),
      import('./DateRangeModalBody'),
      import('~/_components/Modals/modalBodies/DownloadReportModalBody'),
    ]),
  60_000,
)

beforeEach(() => {
  // Slower than the real clock: while a busy machine draws, the next question must not come due.
  const clock = setInterval(() => vi.isFakeTimers() && vi.advanceTimersByTime(1), 5)
  // Comes after setInterval, so that the interval above runs on the real clock and can push the
  // fake one forward. Vitest runs the returned function as the clean-up after each test.
  vi.useFakeTimers()
  return () => clearInterval(clock)
})
/**
 * The async variant lets promises settle between timers, so an answer can arrive and set the next
 * timer within one call.
 */
const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(1000 * seconds))

interface Input {
  type: string
  fromDate?: string
  toDate?: string
}

/** The screen of an administrator. `active` members by period; reports on others are being compiled. */
function open(active: Record<string, number>) {
  const tenant = createTenant()
  const getAppAnalytics = ({ input: { type } }: { input: Input }) => {
    // Looks at `active` on each request, so a change made in the middle of a test shows in the
    // next answer.
    if (!(type in active)) return { status: 'running' }
    const dayWith = (count: number) => ({ categories: ['1'], values: [count] })
    const dailyActivity = { activeUsers: dayWith(1), loggedInUsers: dayWith(2) }
    const activePosts = [{ post: { id: 5, content: { id: 5, title: 'Tides' }, room: { id: 8 } } }]
    return { status: 'available', activeUsersCount: active[type], dailyActivity, activePosts }
  }
  Object.assign(tenant.rootValue, { getAppAnalytics })
  const { sent, ...drawn } = renderWithTenant(<EngagementAnalyticsView />, { tenant, userId: 3 })
  // Requests other than GetAppAnalytics yield an empty array, which flatMap drops. What remains is
  // the inputs in the order they were sent.
  const asked = () => sent.flatMap(({ GetAppAnalytics: variables }) => (variables as { input: Input })?.input ?? [])
  return { ...drawn, sent, tenant, active, asked }
}
async function choosePeriod(name: string) {
  fireEvent.mouseDown(screen.getByRole('combobox', { name: 'Period' }))
  fireEvent.click(await screen.findByRole('option', { name }))
}

test('a report is asked for until it is complete, and its failure is none of its figures', async () => {
  const { active, asked, tenant, unmount } = open({})
  await screen.findByText('Compiling app analytics...')
  await pass(5)
  // Asked once at the start and once more within five seconds, as the report was still running.
  expect(asked()).toEqual([{ type: 'week' }, { type: 'week' }])

  const stopFailing = tenant.reply('GetAppAnalytics', { error: 'The sea is rough' })
  await pass(5)
  const tryAgain = screen.getByRole('button', { name: 'Try again' })
  tryAgain.focus()
  await pass(10)
  // While the asking goes on failing, the button has to remain the same element, or keyboard focus
  // would be lost. Nor may a missing report be drawn as a 0.
  expect([document.activeElement, screen.queryByText('0')]).toEqual([tryAgain, null])
  stopFailing()
  await pass(5)
  screen.getByText('Compiling app analytics...')

  active.week = 4711
  await pass(5)
  screen.getByText('4711')
  screen.getByRole('tab', { name: 'Active members' })
  const complete = asked().length
  await pass(20)
  // A complete report ends the asking: twenty more seconds add no request.
  expect(asked()).toHaveLength(complete)

  await choosePeriod('Last 30 days')
  await screen.findByText('Compiling app analytics...')
  unmount()
  await pass(20)
  // Leaving the screen stops the asking too, so the single request for the month is the one made
  // on choosing it.
  expect(asked().slice(complete)).toEqual([{ type: 'month' }])
})

test('a period that was seen before keeps its figures while they are compiled anew, or can’t be', async () => {
  const { active, asked, tenant } = open({ week: 4711, month: 815 })
  await screen.findByText('4711')
  await choosePeriod('Last 30 days')
  await screen.findByText('815')

  // From here the server says that the week is running again, while the earlier 4711 has to stay
  // on view beside the notice.
  delete active.week
  await choosePeriod('Last 7 days')
  await screen.findByText('Your figures are being compiled')
  screen.getByText('4711')
  active.week = 4712
  await pass(5)
  screen.getByText('4712')
  expect(screen.queryByText('Your figures are being compiled')).toBeNull()

  // Three empty answers: one on choosing the period, the next two during the ten seconds after the
  // message is closed. The fourth request, five seconds later, brings 816.
  tenant.reply('GetAppAnalytics', { body: { data: { getAppAnalytics: null } }, times: 3 })
  await choosePeriod('Last 30 days')
  await screen.findByText(/has a problem/)
  screen.getByText('815')
  active.month = 816
  fireEvent.click(screen.getByRole('button', { name: /close/i }))
  await pass(10)
  expect(screen.queryByText(/has a problem/)).toBeNull() // told once
  await pass(5)
  screen.getByText('816')
  const complete = asked().length
  await pass(20)
  expect(asked()).toHaveLength(complete)
})

test('a range of days is the same in New York, however often it is opened, and goes along with the report', async () => {
  vi.stubEnv('TZ', 'America/New_York')
  // In UTC this moment is already 03:00 on 11 May, so a day worked out in UTC would let the wrong
  // end through.
  vi.setSystemTime(new Date('2025-05-10T23:00:00-04:00'))
  const { asked, sent } = open({ week: 4711, date: 815 })
  await screen.findByText('4711')
  const field = (label: string) => screen.getByLabelText<HTMLInputElement>(label)
  const write = (label: string, value: string) => fireEvent.change(field(label), { target: { value } })
  await choosePeriod('Own period')
  const from = await screen.findByLabelText('From')
  expect(screen.queryByLabelText('To')).toBeNull()
  write('From', '05/03/2025')
  // The first day equals the start and the second is tomorrow in New York; both are refused by the
  // same message.
  for (const day of ['05/03/2025', '05/11/2025']) {
    write('To', day)
    screen.getByText(/has to be after the first/)
    expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull()
  }
  write('To', '05/10/2025')
  // Unfinished text leaves the earlier valid start in state, so the button is still there.
  // Pressing it moves focus to the field instead of sending that start.
  write('From', '05/0')
  fireEvent.click(screen.getByRole('button', { name: 'Submit' }))
  expect(document.activeElement).toBe(from)
  write('From', '05/03/2025')
  fireEvent.click(screen.getByRole('button', { name: 'Submit' }))
  await screen.findByText('815')

  fireEvent.click(screen.getByRole('button', { name: 'Choose the period' }))
  await screen.findByLabelText('From')
  expect([field('From').value, field('To').value]).toEqual(['05/03/2025', '05/10/2025'])
  fireEvent.click(screen.getByRole('button', { name: 'Submit' }))
  await choosePeriod('Last 7 days')
  await pass(1)
  const range = { fromDate: '2025-05-03', toDate: '2025-05-10' }
  // Submitting the same range again adds no request. The range stays in the input after going back
  // to the week, which is why the last entry carries both.
  expect(asked()).toEqual([{ type: 'week' }, { type: 'date', ...range }, { type: 'week', ...range }])

  fireEvent.click(screen.getByRole('button', { name: 'Download' }))
  const email = 'ada@example.com'
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: email } })
  fireEvent.submit(screen.getByRole('textbox'))
  await screen.findByText(/comes by email/)
  const input = { reportType: 'week', ...range, email }
  expect(sent.at(-1)).toEqual({ GetEngagementAnalyticsDashboardReport: { input } })
})

test('the days are those of the chosen activity, and a post that was read most opens in its room', async () => {
  const { history } = open({ week: 4711 })
  // The name joins the category and its value: day 1 with one active member here, and with two
  // signed in below.
  await screen.findByRole('group', { name: '1 1' })
  fireEvent.click(screen.getByRole('tab', { name: 'Signed in' }))
  await screen.findByRole('group', { name: '1 2' })
  fireEvent.click(screen.getByText('Tides'))
  expect(history.location.pathname).toBe('/rooms/8/posts/5')
})
