/*
 * Draws the analytics page for room 4 over a tenant whose dashboard figures each test supplies,
 * then uses it as a member would. The figures come from a function of the month, so a test can
 * answer each month differently or throw. The spy `read` shows which months were asked for, and
 * `sent` which operations left the page, such as the request for a report. Charts and the report
 * dialog load lazily, so their code is fetched before the tests start.
 */
import { screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import dayjs from 'dayjs'
import { Route, Switch } from 'kits/router/Switch'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test, vi } from 'vitest'
import { LazyChartView } from '~/_components/Charts/LazyChartView'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { routes } from '~/navigation/routes'
import { Analytics } from './Analytics'

// fetched when first drawn
beforeAll(
  () => Promise.all([LazyChartView.fetchCode(), import('~/_components/Modals/modalBodies/DownloadReportModalBody')]),
  60_000,
)

/** Opens the page over these figures for each month. */
function open(figures: (date: string) => object) {
  // The resolver must be in place before the page is drawn, as the page asks for its figures as
  // soon as it stands. The room's id comes from the address, which is why the route is drawn too:
  // `/rooms/4` gives `roomId: 4`.
  const tenant = createTenant()
  const read = vi.fn(({ input }: { input: { date: string } }) => figures(input.date))
  Object.assign(tenant.rootValue, { getAnalyticsDashboard: read })
  const page = (
    <Switch>
      <Route path={routes.room}>
        <RoomPostListContextProvider>
          <Analytics />
        </RoomPostListContextProvider>
      </Route>
    </Switch>
  )
  return { ...renderWithTenant(page, { tenant, start: '/rooms/4' }), read }
}

/**
 * Goes from the heading to the nearest div, its header, and from there to the parent, which also
 * holds the toggles and the content. Queries within it don't meet equal tabs of other sections:
 * "Unique" stands in two of them.
 */
const section = async (title: string) =>
  (await screen.findByRole('heading', { name: title })).closest('div')!.parentElement!

test('figures, toggles and report follow one choice, in every month', async () => {
  // One day with one value. A point of the chart is named by its category and value, so
  // `daily(40)` is found as "1 40".
  const daily = (count: number) => ({ categories: ['1'], values: [count] })
  const { read, sent } = open((date) => ({
    pageViews: date === '2025-03' ? { overall: daily(31), unique: daily(3) } : { overall: daily(40), unique: daily(4) },
  }))
  const last = dayjs().subtract(1, 'month').format('YYYY-MM')
  await screen.findByRole('group', { name: '1 40' })
  const views = within(await section('Views of posts'))
  await userEvent.click(views.getByRole('tab', { name: 'Unique' }))
  await screen.findByRole('group', { name: '1 4' })

  const field = screen.getByRole('textbox', { name: 'Month' })
  await userEvent.clear(field)
  await userEvent.type(field, '2025-03')
  await screen.findByRole('group', { name: '1 3' })
  // Exactly two requests: the toggle only picks from figures already there, and the half-typed
  // months, such as "2025-0", ask for nothing.
  expect(read.mock.calls.map(([{ input }]) => input)).toEqual([
    { roomId: 4, date: last },
    { roomId: 4, date: '2025-03' },
  ])
  // Looked up anew, as the section may have been drawn afresh for the new month. The choice of
  // "Unique" outlives that, since the context holds it and not the section.
  const again = within(await section('Views of posts'))
  expect(again.getByRole('tab', { name: 'Unique', selected: true })).toBeTruthy()
  await userEvent.click(again.getByRole('button', { name: 'Download: Views of posts' }))
  const address = await screen.findByRole<HTMLInputElement>('textbox', { name: 'Email address' })
  // The address is filled in after the dialog opens; Enter before that would send an empty one.
  await expect.poll(() => address.value).not.toBe('')
  await userEvent.type(address, '{Enter}')
  await expect
    .poll(() => sent.at(-1))
    .toMatchObject({
      GetRoomAnalyticsReportEmail: { input: { roomId: 4, date: '2025-03', downloadEnum: 'unique_user_loop_views' } },
    })
})

test('a month that can’t be read says so, and one without figures shows what is left', async () => {
  let fail = true
  open(() => {
    if (fail) throw new Error('The figures are being counted')
    // Three ways of having nothing: a null choice, an empty list and a null group. None may break
    // the page or count as figures.
    return { pageViews: { overall: null }, viewsByBrowser: [], userPageViews: null }
  })
  await screen.findByText('The figures are being counted')
  expect(screen.queryByText(/page views/i)).toBeNull()
  fail = false
  await userEvent.click(screen.getByRole('button', { name: /try again/i }))
  await expect.poll(() => document.body.textContent).toMatch('0 page views')
  // The one report left is that of the members' page views, which is offered even for an empty
  // list. The overview, charts and engagement drop theirs.
  expect(screen.getAllByRole('button', { name: /^Download: / })).toHaveLength(1)
})

test('a chart without figures for one choice keeps the way to the other', async () => {
  const slices = [{ name: 'App', y: 5 }]
  open(() => ({
    pageViews: { overall: { categories: ['1'], values: [7] }, unique: { categories: ['1'], values: null } },
    viewsByBrowser: { unique: slices },
  }))
  await screen.findByRole('group', { name: '1 7' })
  const views = within(await section('Views of posts'))
  await userEvent.click(views.getByRole('tab', { name: 'Unique' }))
  views.getByText('No views')
  await userEvent.click(views.getByRole('tab', { name: 'Overall' }))
  await screen.findByRole('group', { name: '1 7' })
  // Two sections bear this heading. The first is that of the devices, as it is drawn before the
  // one that lists members by engagement.
  const [means] = screen.getAllByRole('heading', { name: 'Engagement' })
  const devices = within(means!.closest('div')!.parentElement!)
  // "Overall" is chosen at first but has no slices here; the section still stands because "Unique"
  // has some.
  devices.getByText('No views')
  await userEvent.click(devices.getByRole('tab', { name: 'Unique' }))
  await devices.findByText('App: 5')
})

test('members are listed by how they use the room, each list with its own report', async () => {
  const named = (displayName: string) => [{ __typename: 'User', id: displayName.length, displayName, views: '3' }]
  const { sent } = open(() => ({
    userPageViews: { top: { users: named('Ada') }, low: { users: named('Chiara') } },
    userEngagementMethod: { appEmail: named('Eva B'), notEngaged: named('Goran') },
  }))
  // Each row holds the member shown at first, the tab to click, the member shown then, the name of
  // the report and the key it must send.
  for (const [first, choice, member, report, downloadEnum] of [
    ['Ada', 'Least', 'Chiara', 'page views', 'low_usage_users'],
    ['Eva B', 'Not engaged', 'Goran', 'Engagement', 'users_not_engaged'],
  ] as const) {
    await screen.findByText(first)
    await userEvent.click(screen.getByRole('tab', { name: choice }))
    screen.getByText(member)
    // The new list replaces the former one rather than adding to it.
    expect(screen.queryByText(first)).toBeNull()
    await userEvent.click(screen.getByRole('button', { name: `Download: ${report}` }))
    await userEvent.type(await screen.findByRole('textbox', { name: 'Email address' }), '{Enter}')
    await expect.poll(() => sent.at(-1)).toMatchObject({ GetRoomAnalyticsReportEmail: { input: { downloadEnum } } })
    // The dialog must be gone before the next round, which opens its own and looks for an email
    // field of the same name.
    await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  }
})
