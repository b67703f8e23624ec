/*
 * Runs the help desk page against a made-up tenant to test how the counted fields are chosen,
 * saved, cancelled and kept. Each test starts with `open`, which sets up the room before anything
 * is drawn, then works the page by its visible names and compares the cards with what the room
 * holds afterwards. The replies of the tenant can be held back, refused or turned into errors,
 * which brings about the states between two answers. The room object is shared with the tenant, so
 * writing to it in mid-test stands for a change made by somebody else.
 */
import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { unpackFor } from 'kits/session-native/luggage'
import { packUnsavedWork } from 'kits/session-native/unsavedWork'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { fetchPicker } from '~/_components/AutoComplete/AutoComplete'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { routes } from '~/navigation/routes'
import HelpDesk from '..'

// fetched when an edit first needs them
beforeAll(() => Promise.all([import('./CustomFieldsMaps/CustomFieldsMapAutocomplete'), fetchPicker()]), 30_000)

const button = (name: string | RegExp) => screen.getByRole('button', { name })
const press = (name: string | RegExp) => userEvent.click(button(name))
const pencil = 'Choose what is counted'
/**
 * Gives the names of the chosen fields in the order drawn, by cutting "Remove" off the label of
 * each remove button. It throws when there is no card, so it can't be used to check for an empty
 * choice.
 */
const cards = () =>
  screen.getAllByRole('button', { name: /^Remove/ }).map(({ ariaLabel }) => ariaLabel!.replace(/^Remove:? /, ''))

interface Opened {
  userId?: number
  fields?: string[]
  /** The page that the room starts with. */
  selectedDashboard?: string
}
async function open({ userId = 7, fields, selectedDashboard }: Opened = {}) {
  const tenant = createTenant()
  const room = tenant.data.rooms.find(({ name }) => name === 'Ship IT')!
  // Set before the page is drawn, so that its first reading has them already.
  room.typeSpecificProps = { ...room.typeSpecificProps, selectedDashboard }
  room.helpDeskFields = fields
  const drawn = renderWithTenant(
    <Switch>
      <Route path={routes.room}>
        <RoomPostListContextProvider>
          <HelpDesk />
        </RoomPostListContextProvider>
      </Route>
    </Switch>,
    { tenant, userId, start: `/rooms/${room.id}?page=helpdesk` },
  )
  await screen.findByText('Category')
  // Counts anew at each call, since `drawn.sent` grows while the test goes on.
  const sent = () => drawn.sent.filter((each) => 'SetCustomHelpDeskDashboardFields' in each).length
  return { ...drawn, tenant, room, sent }
}

async function pick(name: string) {
  // The combobox is awaited because its code is loaded separately from the page.
  await userEvent.type(await screen.findByRole('combobox'), name)
  await userEvent.click(await screen.findByRole('option', { name: new RegExp(name) }))
}

test.each([undefined, ['region', 'ship']])('saved as it was, the choice %j stays', async (fields) => {
  const { room, sent } = await open({ fields })
  await userEvent.click(await screen.findByRole('button', { name: pencil }))
  await screen.findAllByRole('button', { name: /^Remove/ })
  // Without a saved choice the two default fields are offered. Of the saved "region" and "ship"
  // only Ship has a card, which makes the check below matter: saving must not drop "region" from
  // the room.
  expect(cards()).toEqual(fields ? ['Ship'] : ['Ticket status', 'Urgency'])
  await press('Save')
  await waitFor(() => expect(document.activeElement).toBe(button(pencil)))
  // An unchanged choice sends nothing, so undefined stays undefined and isn't turned into a list
  // of the defaults.
  expect([room.helpDeskFields, sent()]).toEqual([fields, 0])
})

test('a refused choice stays for another try, which keeps what another owner has added', async () => {
  const { tenant, room, sent } = await open({ fields: ['urgency', 'ticket_status'] })
  await userEvent.click(await screen.findByRole('button', { name: pencil }))
  await pick('Ship')
  await press(/^Remove.*Urgency/)
  // The cards were Urgency and Ticket status; Ship joined at the end and Urgency went. The focus
  // has to move to the card that follows the removed one, or keyboard users would lose their
  // place.
  expect([cards(), document.activeElement]).toEqual([['Ticket status', 'Ship'], button('Ticket status')])

  // Refuses only the first attempt; the second save reaches the tenant's own answer.
  tenant.reply('SetCustomHelpDeskDashboardFields', {
    body: { data: { setCustomHelpDeskDashboardFields: false } },
    times: 1,
  })
  await press('Save')
  const failure = await screen.findByRole('alert')
  expect(cards()).toEqual(['Ticket status', 'Ship'])

  // With the answer held back there are no figures for the new period, yet the cards being edited
  // must stay.
  const answerLate = tenant.hold('GetHelpDeskDashboard')
  await userEvent.click(screen.getByRole('tab', { name: 'Last 7 days' }))
  expect([cards(), screen.queryByText('Open tickets')]).toEqual([['Ticket status', 'Ship'], null])
  answerLate()
  await screen.findByText('Open tickets')
  room.helpDeskFields = ['urgency', 'category', 'ticket_status']
  // Reading the room again fails from here on, so the labels checked below have to be right
  // without that answer.
  tenant.reply('GetRoomWithoutMembers', { error: 'The sea is rough' })
  await press('Save')
  await waitFor(() => button(pencil))
  await waitFor(() => expect(failure.isConnected).toBe(false))
  // The save is applied to what the room holds by then: from urgency, category and ticket_status
  // it takes away the removed urgency, puts the chosen ticket_status and ship first and keeps the
  // added category behind them. The 2 are the refused and the accepted attempt.
  expect([room.helpDeskFields, sent()]).toEqual([['ticket_status', 'ship', 'category'], 2])
  const labels = screen.getAllByText(/^(Ticket status|Ship|Category|Urgency)$/).map(({ textContent }) => textContent)
  // Category appears twice, once as a chosen field and once as the section that is drawn
  // regardless of the choice.
  expect(labels).toEqual(['Ticket status', 'Ship', 'Category', 'Category'])

  tenant.hold('GetHelpDeskDashboard')
  await userEvent.click(screen.getByRole('tab', { name: 'Overall' }))
  expect(screen.queryByText('Urgency')).toBeNull() // held from before the choice
})

test('a cancelled choice is gone, and nothing chosen is a choice, too', async () => {
  const { room } = await open()
  await userEvent.click(await screen.findByRole('button', { name: pencil }))
  await pick('Ship')
  await press('Cancel')
  await press(pencil)
  expect(cards()).toEqual(['Ticket status', 'Urgency'])
  for (const name of [/^Remove.*status/, /^Remove.*Urgency/]) await press(name)
  // With the last card gone there is no neighbour to take the focus, but it still has to land on
  // some element.
  expect(document.activeElement).not.toBe(document.body)
  await press('Save')
  // An empty list is stored as such, unlike undefined, which brings up the default fields.
  await waitFor(() => expect(room.helpDeskFields).toEqual([]))
})

test('a choice that was being made when the session ended is open again after the sign-in', async () => {
  // 7 is the user that `open` signs in unless told otherwise.
  unpackFor(7, () => '/')
  const { unmount } = await open()
  await userEvent.click(await screen.findByRole('button', { name: pencil }))
  await pick('Ship')
  // Packed while the editor is still mounted, as its state is gone after the unmount.
  packUnsavedWork()
  unmount()
  // This makes a new tenant that knows nothing of Ship, so the third card can only come from the
  // packed work.
  await open()
  await screen.findByRole('combobox')
  await waitFor(() => expect(cards()).toEqual(['Ticket status', 'Urgency', 'Ship']))
})

// Each row has the page that the room starts with, the searches that still show the help desk, and
// those that would leave it. A search without `page` falls back to the starting page, so '' leaves
// in the first row and stays in the second.
test.each([
  ['details', ['?page=helpdesk&folder=74'], ['', '?folder=74', '?page=analytics']],
  ['helpdesk', ['?folder=74', ''], ['?page=details']],
])(
  'in a room that starts with "%s", unsaved choices are asked about where others show',
  async (start, staying, leaving) => {
    const { history } = await open({ selectedDashboard: start })
    await userEvent.click(await screen.findByRole('button', { name: pencil }))
    await pick('Category')
    const go = (search: string) => {
      act(() => history.push({ search }))
      // Tells where the push has led: to the new search if it was let through, to the former one
      // if it was stopped.
      return history.location.search
    }
    expect(staying.map(go)).toEqual(staying)
    const last = staying.at(-1)
    expect(leaving.map(go)).toEqual(leaving.map(() => last)) // the question still stands
  },
)

test('those who don’t look after the room have no pencil', async () => {
  await open({ userId: 2, fields: ['ship'] })
  await screen.findByText('Ship')
  expect(screen.queryByRole('button', { name: pencil })).toBeNull()
})
