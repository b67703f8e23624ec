/*
 * Opens room 4 in a rendered tenant and checks what its dashboard shows for a given address, set
 * of room props, member or device. Each test goes through `open`, which first changes the tenant's
 * data, then renders, then moves to the address and waits for the heading. What a test needs to be
 * different must therefore be set before that call.
 */
import { act, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test, vi } from 'vitest'
import { WebParsedContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { JoinRoomButton } from '~/_views/ListViews/ListHeader/JoinRoomButton'
import { routes } from '~/navigation/routes'
import { DashboardPage } from './DashboardPage'

// fetched when first drawn
beforeAll(
  () =>
    Promise.all([
      WebParsedContent.fetchCode(),
      import('./Pages/Analytics'),
      import('./Pages/Details'),
      import('./Pages/HelpDesk'),
      import('~/_views/CalendarView'),
    ]),
  60_000,
)

/** Opens a room of which the server tells this, and waits for the title of its page. */
async function open(path: string, title: string, props: object = {}, { tenant = createTenant(), userId = 1 } = {}) {
  // The room is changed in place before anything renders, so the first read already finds the
  // props.
  const room = tenant.data.rooms.find(({ id }) => id === 4)!
  room.typeSpecificProps = { ...room.typeSpecificProps, ...props }
  const { history } = renderWithTenant(
    <Switch>
      <Route path={routes.room}>
        <RoomPostListContextProvider>
          <JoinRoomButton roomId={4} />
          <DashboardPage />
        </RoomPostListContextProvider>
      </Route>
    </Switch>,
    { tenant, userId, appSettings: { domain_name: 'crew.example' } },
  )
  act(() => history.push(path))
  // Rejects when no such heading comes, so a test may consist of this call alone.
  await screen.findByRole('heading', { name: title })
}

// An address or prop that names no page the room has falls back to another page, and an empty
// `selectedDashboard` counts as none.
test.each([
  ['/rooms/4', {}, 'About this room'],
  ['/rooms/4?page=events', {}, 'Calendar'],
  ['/rooms/4', { selectedDashboard: 'helpdesk' }, 'Help desk'],
  ['/rooms/4?page=training', { selectedDashboard: 'analytics' }, 'Analytics'], // it has no courses
  ['/rooms/4', { selectedDashboard: '' }, 'About this room'],
])('%s with %j shows "%s"', (path, props, title) => open(path, title, props))

test('who joins a room gets the figures that it kept from them', async () => {
  const tenant = createTenant()
  const room = tenant.data.rooms.find(({ id }) => id === 4)!
  const { id: userId } = tenant.data.members.findLast(({ adminLevel }) => adminLevel === 'none')!
  // Must happen before the room opens, or the page would show the figures from the start and there
  // would be nothing to join.
  room.memberIds = room.memberIds.filter((id) => id !== userId)
  await open('/rooms/4?page=analytics', 'Analytics', {}, { tenant, userId })
  await screen.findByText('Only members of this room can see this')
  await userEvent.click(screen.getByRole('button', { name: 'Join' }))
  // The page is not opened again, so the tab can only come if joining makes the figures load.
  await screen.findByRole('tab', { name: 'Most' })
})

// Markup alone does not count as a description: a paragraph with just a line break is empty, while
// one with just an image is not.
test.each([
  [undefined, true],
  ['<p><br></p>', true],
  ['<p>Come in</p>', false],
  ['<p><img src="/cdn/icon.svg"></p>', false],
])('of a room described by %j the list tells: %s', async (roomDetails, isEmpty) => {
  await open('/rooms/4', 'About this room', { roomDetails })
  if (isEmpty) await screen.findByText('Choose something to read')
  else await expect.poll(() => document.querySelector('.fr-view')?.innerHTML).toMatch(/Come in|icon\.svg/)
  // `Number` makes 1 of true and 0 of false, so the hint stands exactly once or not at all. In the
  // second case the description has been waited for above, so the hint is not missing merely
  // because nothing was drawn yet.
  expect(screen.queryAllByText('Choose something to read')).toHaveLength(Number(isEmpty))
})

test.each([
  ['a desk', 'Windows', ['Download the calendar', 'Add to my calendar']],
  ['an iPhone', 'iPhone', ['Download the calendar', 'Calendar']],
  ['an Android phone', 'Android Mobile', []],
])('on %s, the calendar of a room goes into that of the device', async (_, device, names) => {
  // Set before the room opens, so that the page finds this device when it draws its buttons.
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(device)
  // Records the addresses and keeps the test from opening windows.
  const openWindow = vi.spyOn(window, 'open').mockReturnValue(null)
  await open('/rooms/4?page=events', 'Calendar')
  const buttons = screen.getAllByRole('button', { name: /calendar$/i })
  expect(buttons.map(({ textContent }) => textContent)).toEqual([...names, 'Google Calendar'])
  // Pressed one after another, as the addresses below are compared in the order of the buttons.
  for (const button of buttons) await userEvent.click(button)
  const address = 'crew.example/loops/4/calendars.ics'
  // The first two buttons open the same file, once by `https` and once by `webcal`. The Google
  // button adds no entry, so on Android the list stays empty.
  expect(openWindow.mock.calls.map(([url]) => url)).toEqual(
    names.length ? [`https://${address}`, `webcal://${address}`] : [],
  )
  // That button stands last in each case, so its dialog is the one open after the loop.
  const dialog = await screen.findByRole('dialog', { name: /in Google Calendar$/ })
  expect(within(dialog).getByText(`https://${address}`)).toBeTruthy()
})
