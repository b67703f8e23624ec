/*
 * Tests the policy page of one room, seen by its owner: failures, paging, counts that have become
 * outdated, and filters with the report. `open` draws the page for a tenant that a test may have
 * changed beforehand; later changes are written into the tenant's data directly. The page then has
 * to find out by itself, through an event or because a member's policies no longer fit the row.
 * The requests sent are counted as well, to prove that nothing is read more often than needed.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { routes } from '~/navigation/routes'
import { Policy } from './Policy'

const room = 64 // of 49 members, with 4 policies
const owner = 31

function open(tenant = createTenant()) {
  return renderWithTenant(
    <Switch>
      <Route path={routes.room}>
        <RoomPostListContextProvider>
          <Policy />
        </RoomPostListContextProvider>
      </Route>
    </Switch>,
    { tenant, userId: owner, start: `/rooms/${room}` },
  )
}
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
const choose = (name: string) => userEvent.click(screen.getByRole('tab', { name }))
/**
 * Finds only closed rows, since an opened one no longer has this label. It gives an empty list
 * instead of throwing, so it can be polled.
 */
const rows = () => screen.queryAllByLabelText(/^Show policies /)

test('a failure is told once and never read as 0, and what is held of the totals stays', async () => {
  const tenant = createTenant()
  // Fails until `answerAgain` is called, however often the page asks.
  const answerAgain = tenant.reply('GetPolicyDashboard', { error: 'No list today' })
  open(tenant)
  await screen.findByText('No list today')
  // No tile and no bar may show a 0 for something that wasn't read.
  expect(screen.queryByText(/^0/)).toBeNull()
  answerAgain()
  await press('Try again')
  await screen.findByText('49')

  const answer = tenant.reply('GetPolicyDashboard', { error: 'Not these' })
  await choose('Incomplete')
  await screen.findByText('Not these')
  // The totals of the first reading stay, although the filtered list has failed.
  screen.getByText('49')
  answer()
  await press('Try again')
  await expect.poll(() => rows().length).toBeGreaterThan(0)
})

test('further pages pass the focus on to their first row, and a new policy begins with the first page', async () => {
  const tenant = createTenant()
  const policyRoom = tenant.data.rooms.find(({ id }) => id === room)!
  // 22 members make one full page of 20 and a second one of 2.
  policyRoom.memberIds = policyRoom.memberIds.slice(0, 22)
  const { sent } = open(tenant)
  await expect.poll(() => rows().length).toBe(20)
  expect(sent.filter((each) => 'GetPolicyDashboard' in each)).toHaveLength(1)
  await press('Load more members')
  await expect.poll(() => rows().length).toBe(22)
  // Index 20 is the 21st row, the first that the second page has brought.
  expect(screen.getAllByLabelText(/^Send a private message/)[20]).toBe(document.activeElement)

  await userEvent.click(rows()[0]!)
  const policies = () => screen.queryAllByText(/^0\d - /).length
  await expect.poll(policies).toBe(4)
  expect(sent.filter((each) => 'GetUserPolicies' in each)).toHaveLength(1)
  const newest = tenant.data.posts.findLast(({ roomId }) => roomId === room)!
  // A copy of the newest policy that nobody has answered, under an id of its own.
  tenant.data.posts.push({ ...newest, id: 9999, answers: {} })
  await act(async () => tenant.events.publish('postPublishedInRoom', { appId: 7, roomId: room, id: 9999 }))
  await expect.poll(policies).toBe(5)
  // Back to the first page of 20, of which the opened row isn't counted: 19. That it stays open
  // shows that the row has outlived the reload.
  await expect.poll(() => rows().length).toBe(19)
})

test('what was accepted or removed since the page was opened is counted anew with the list of a member’s policies', async () => {
  const { tenant, sent } = open()
  await expect.poll(() => rows().length).toBe(20)
  // Takes the first digit of each progress text. The overall bar comes first, so index 1 is the
  // first member's row.
  const counts = () => screen.getAllByText(/of 4 policies accepted/).map(({ textContent }) => textContent![0])
  expect(counts().slice(0, 2)).toEqual(['1', '1'])
  // Written without an event, so the page doesn't hear of it until the row is opened.
  for (const { answers } of tenant.data.posts.filter(({ roomId }) => roomId === room))
    answers![owner] = { response: 1, checkedIn: false }
  await userEvent.click(rows()[0]!)
  await expect.poll(() => counts()[1]).toBe('4')
  // One reading for the start and one because the 4 accepted policies didn't fit the 1 in the row.
  expect(sent.filter((each) => 'GetPolicyDashboard' in each)).toHaveLength(2)

  tenant.data.posts.splice(
    tenant.data.posts.findIndex(({ roomId }) => roomId === room),
    1,
  )
  tenant.reply('GetUserPolicies', { error: 'Not now', times: 1 })
  // The first member's row is open already, so this is the second member.
  await userEvent.click(rows()[0]!)
  await press('Try again')
  // 20 rows and the overall bar make 21 texts. The failed reading changes no count; only the one
  // that follows finds 3 policies instead of 4.
  await expect.poll(() => screen.getAllByText(/of 3 policies accepted/).length).toBe(21)
  // Who goes on by keyboard is still at this row.
  expect(document.activeElement!.textContent).toMatch(/^01 - .*03 - [^\d]*$/)
})

test('a member is found by name, and the report has the list as it is filtered', async () => {
  const { sent } = open()
  await expect.poll(() => rows().length).toBe(20)
  await choose('Incomplete')
  await expect.poll(() => rows().length).toBe(20)
  // The name of the second member, cut out of the label of the message button.
  const name = screen.getAllByLabelText(/^Send a private message/)[1]!.ariaLabel!.replace(/^.*: /, '')
  const search = screen.getByRole('textbox', { name: 'Search' })
  fireEvent.change(search, { target: { value: name } })
  fireEvent.blur(search) // counts at once
  await expect.poll(() => rows().length).toBe(1)
  screen.getByText(name)

  await press('Download')
  await userEvent.type(await screen.findByRole('textbox', { name: 'Email address' }), '{Enter}')
  // The choice and the search were made separately, and the report must carry both.
  const filters = { completeness: 'incomplete', searchValue: name }
  await expect
    .poll(() => sent.at(-1))
    .toMatchObject({ GetPolicyDashboardReport: { input: { roomId: room, ...filters } } })
})
