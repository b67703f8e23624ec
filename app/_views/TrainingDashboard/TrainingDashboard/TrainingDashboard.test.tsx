/*
 * Runs the whole dashboard against a simulated tenant and checks both what the screen shows and
 * which requests were sent. Tests change the tenant's data or queue a failing reply, act through
 * tabs and buttons, then count or compare the recorded inputs. Since exact counts are compared, an
 * additional request fails a test even where the screen looks right.
 */
import { act, fireEvent, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { watchViews } from 'tests/watchViews'
import { beforeAll, expect, test } from 'vitest'
import { TrainingDashboard } from './TrainingDashboard'

// fetched when first opened
beforeAll(
  () =>
    Promise.all([
      import('./TrainingDashboardLearnersBody'),
      import('~/_components/Modals/modalBodies/DownloadReportModalBody'),
    ]),
  60_000,
)

const MANAGER = 5 // whose team is small
/**
 * Takes the first match in document order, which matters where several buttons share a name, such
 * as "Try again".
 */
const press = (name: string) => userEvent.click(screen.getAllByRole('button', { name })[0]!)
const choose = (name: string) => userEvent.click(screen.getByRole('tab', { name }))
/**
 * Each record of what was sent is keyed by the operation's name. Gathers the inputs of one
 * operation in the order sent and skips the others.
 */
const inputsOf = (sent: Record<string, unknown>[], name: string) =>
  sent.flatMap((each) => (name in each ? [(each[name] as { input: unknown }).input] : []))

test('status and search hold for all views, profile fields for those of learners', async () => {
  const { sent } = renderWithTenant(<TrainingDashboard />, { userId: MANAGER })
  await screen.findByText('Fire protection')
  // The courses view, shown first, offers no filter by profile.
  expect(screen.queryByRole('button', { name: 'Filter by profile' })).toBeNull()
  await choose('Incomplete')
  await choose('Learners')
  await screen.findByText('Idris Jensen')

  await press('Filter by profile')
  const dialog = within(await screen.findByRole('dialog'))
  await userEvent.click(await dialog.findByRole('button', { name: 'Add filter' }))
  // One change event sets the whole value, so no partial names can reach the list.
  fireEvent.change(dialog.getByRole('textbox', { name: 'Username' }), { target: { value: 'goran' } })
  await userEvent.click(dialog.getByRole('button', { name: 'Confirm' }))
  // The field values settle for 800 ms before they reach the query, hence the polling.
  await expect.poll(() => screen.queryByText('Idris Jensen'), { timeout: 10_000 }).toBeNull()
  const incomplete = { query: '', completeness: 'incomplete' }
  // Exactly two requests: one as the view opens, with the status chosen earlier under Courses, and
  // one once the username has settled.
  expect(inputsOf(sent, 'GetAdminTrainingLearnersPaginated')).toEqual([
    { ...incomplete, fieldFilters: {} },
    { ...incomplete, fieldFilters: { username: 'goran' } },
  ])
  // The filters are in place already, so the first request for this list carries them and no
  // second follows.
  await choose('Direct reports')
  await expect
    .poll(() => inputsOf(sent, 'GetAdminTrainingDirectReportsPaginated'))
    .toEqual([{ ...incomplete, fieldFilters: { username: 'goran' } }])

  await choose('Courses')
  const search = screen.getByRole('textbox', { name: 'Search' })
  fireEvent.change(search, { target: { value: 'no such course' } })
  fireEvent.blur(search) // counts at once
  await screen.findByText('No results')
  // Earlier requests for courses had other filters, so just the last one counts here. It keeps the
  // status but has no fieldFilters.
  expect(inputsOf(sent, 'GetAdminTrainingCoursesPaginated').at(-1)).toEqual({ ...incomplete, query: 'no such course' })
})

test('what can’t be read says so in its place, until it is tried again', async () => {
  const tenant = createTenant()
  // Each of these fails once, so the next request for the same operation gets the tenant's data.
  tenant.reply('GetAdminTrainingCoursesProgress', { error: 'No totals', times: 1 })
  tenant.reply('GetAdminTrainingCoursesPaginated', { error: 'No courses today', times: 1 })
  tenant.reply('GetLearnerCourses', { error: 'No lessons today', times: 1 })
  const { sent } = renderWithTenant(<TrainingDashboard />, { tenant, userId: MANAGER })
  await screen.findByText('No totals')
  await screen.findByText('No courses today')
  // Both the totals and the list offer "Try again" now. The totals stand first, so this press
  // retries them, and they must have recovered before the next press can reach the list's button.
  await press('Try again')
  await expect.poll(() => screen.queryByText('No totals')).toBeNull()
  await press('Try again')
  await screen.findByText('Fire protection')

  await choose('Learners')
  await screen.findByText('Idris Jensen')
  await press('Show courses Idris Jensen')
  await screen.findByText('No lessons today')
  await press('Try again')
  await screen.findAllByText(/lessons completed/)
  const asked = () => sent.filter((each) => 'GetLearnerCourses' in each).length
  // The failed request and its retry.
  expect(asked()).toBe(2)
  await press('Hide courses Idris Jensen')
  await press('Show courses Idris Jensen')
  // Hiding and showing again asks anew, so what was read at the earlier opening isn't reused.
  expect(asked(), 'each opening').toBe(3)
})

test('a learner who has completed a course meanwhile is counted so above their opened courses', async () => {
  const { tenant } = renderWithTenant(<TrainingDashboard />, { userId: 3 }) // an administrator
  await choose('Learners')
  // Climbs from the name to the direct child of the rows' container, so that later queries look at
  // this learner alone.
  const row = within((await screen.findByText('Ben Okafor')).closest<HTMLElement>('[data-rows] > *')!)
  row.getByText('0 of 5 courses completed')
  const course = tenant.data.rooms.find(({ name }) => name === 'Welcome to the fleet')!
  // Answers every lesson of the course in the tenant's data, behind the screen's back. The list
  // already on screen still says 0 of 5.
  for (const lesson of tenant.data.posts.filter(({ roomId }) => roomId === course.id))
    lesson.answers = { ...lesson.answers, 2: { response: 1, checkedIn: false } }
  await press('Show courses Ben Okafor')
  await row.findByText('1 of 5 courses completed')
  // The count has been brought up to date without closing the courses.
  expect(row.getByRole('button', { name: /^Hide courses/ })).toBeTruthy()
})

test('a course without lessons, which no learner can complete, has no list read anew', async () => {
  const tenant = createTenant()
  const course = tenant.data.rooms.find(({ name }) => name === 'Welcome to the fleet')!
  // Leaves the course with 0 of 0 lessons. Comparing those two numbers alone would make it look
  // complete.
  tenant.data.posts = tenant.data.posts.filter(({ roomId }) => roomId !== course.id)
  const { sent } = renderWithTenant(<TrainingDashboard />, { tenant, userId: 3 })
  await choose('Learners')
  await screen.findByText('Ben Okafor')
  await press('Show courses Ben Okafor')
  await screen.findByText('0 of 0 lessons completed')
  // Just the request from opening the view. A second would mean that the empty course had been
  // taken for a newly completed one.
  expect(inputsOf(sent, 'GetAdminTrainingLearnersPaginated')).toHaveLength(1)
})

test('why a further page hasn’t come is told of no other list', async () => {
  const reach = watchViews()
  const { tenant, sent } = renderWithTenant(<TrainingDashboard />, { userId: 3 })
  const asked = () => inputsOf(sent, 'GetAdminTrainingLearnersPaginated').length
  await choose('Learners')
  await screen.findByText('Ben Okafor')
  await choose('Incomplete')
  await screen.findByText('Ben Okafor')
  await choose('All')
  // One request each for all, incomplete and all again, so returning to a filter reads its list
  // anew.
  await expect.poll(asked).toBe(3)
  await act(async () => {})
  // Queued only after the third request has gone out, so that the failure falls on the further
  // page and not on the list itself.
  tenant.reply('GetAdminTrainingLearnersPaginated', { error: 'The sea is rough', times: 1 })
  reach(true)
  await screen.findByText('The sea is rough')
  await choose('Incomplete')
  // The failed page was the fourth request, the list of the incomplete is the fifth.
  await expect.poll(asked).toBe(5)
  await act(async () => {})
  expect(screen.queryByText('The sea is rough')).toBeNull()
})

test('direct reports stand only where the tenant has them, with a report of their own', async () => {
  const withCharts = (enabled: boolean) => ({ userId: MANAGER, appSettings: { org_charts_settings: { enabled } } })
  const { sent, unmount } = renderWithTenant(<TrainingDashboard />, withCharts(false))
  await screen.findByText('Fire protection')
  expect(screen.queryByRole('tab', { name: 'Direct reports' })).toBeNull()
  // Hiding the tab isn't enough: the totals mustn't be asked for either.
  expect(sent.filter((each) => 'GetAdminTrainingDirectReportsProgress' in each)).toEqual([])
  // Queries on screen search the whole document, so the first dashboard has to go before the
  // second is drawn.
  unmount()

  const manager = renderWithTenant(<TrainingDashboard />, withCharts(true))
  await choose('Direct reports')
  await press('Download')
  const dialog = within(await screen.findByRole('dialog'))
  const address = await dialog.findByRole('textbox')
  await userEvent.clear(address)
  await userEvent.type(address, 'me@example.com{Enter}')
  // The download has to use the direct reports' own operation, with the address typed in the
  // dialog.
  await expect
    .poll(() => inputsOf(manager.sent, 'GetTrainingDashboardDirectReportsReport'))
    .toEqual([{ roomId: 0, email: 'me@example.com' }])
})
