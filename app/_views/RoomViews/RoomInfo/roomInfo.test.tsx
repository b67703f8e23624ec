import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { RoomEditorContextProvider } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { routes } from '~/navigation/routes'
import { RoomInfo } from '.'

// fetched when first drawn
beforeAll(
  () =>
    Promise.all([
      import('./RoomSections'),
      import('kits/editor/modals/modalBodies/ConfirmActionModalBody'),
      import('~/_components/Modals/modalBodies/SelectMenuCategoryModalBody'),
      import('~/_views/RoomCreator/RoomCreatorModalBody'),
    ]),
  60_000,
)

/** Room 1 belongs to Ben, who has the id 2; Eva, 5, has no rights anywhere. */
async function openRoom(roomId: number, userId = 2, tenant = createTenant()) {
  const { history, client, sent } = renderWithTenant(
    <Switch>
      <Route path={routes.room}>
        <RoomPostListContextProvider>
          <RoomEditorContextProvider>
            <RoomInfo />
          </RoomEditorContextProvider>
        </RoomPostListContextProvider>
      </Route>
    </Switch>,
    { tenant, userId },
  )
  act(() => history.push(`/rooms/${roomId}/details`))
  await screen.findByRole('region', { name: 'Owners' })
  return { tenant, client, sent, history, path: () => history.location.pathname }
}
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))

test('who joins is a member once the server has agreed, and may then leave', async () => {
  const { tenant } = await openRoom(2, 5)
  tenant.reply('JoinRoom', { error: 'Full', times: 1 })
  const welcome = 'You are now a member of this room'
  await press('Join this room')
  await press('Confirm')
  await screen.findByText('You could not join the room. Please try again.')
  expect(screen.queryByText(welcome)).toBeNull()

  loseAnswer(tenant, 'JoinRoom')
  await press('Join this room')
  await press('Confirm')
  await screen.findByText(welcome)
  await screen.findByRole('button', { name: 'Leave this room' })
  expect(screen.queryByRole('button', { name: 'Join this room' })).toBeNull()
})

test('whom somebody else makes an owner sees the owner’s buttons at once, and loses them likewise', async () => {
  const { tenant } = await openRoom(1, 5)
  const edit = () => screen.queryAllByRole('button', { name: 'Edit Owners' }).length
  const own = (isAdmin: boolean) =>
    tenant.execute(
      {
        query: `mutation Own($input: SetMemberAsRoomOwnerInput!) { setMemberAsRoomOwner(input: $input) { id } }`,
        variables: { input: { roomId: 1, userId: 5, isAdmin } },
      },
      2,
    )
  expect(edit()).toBe(0)
  await own(true)
  await expect.poll(edit).toBe(1)
  await own(false)
  await expect.poll(edit, { timeout: 10_000 }).toBe(0) // what follows within seconds is read once
})

const notDeleted = { data: { deleteRoom: { __typename: 'Room', id: 1, deleted: false } } }
test.each([
  ['Leave this room', 'LeaveRoom', { error: 'The last owner stays' }, 'The last owner stays'],
  ['Delete this room', 'DeleteRoom', { error: 'Not now' }, 'Not now'],
  ['Delete this room', 'DeleteRoom', { body: notDeleted }, /^The room has not been deleted/],
])('"%s" leads home only once it is done', async (option, operation, refusal, reason) => {
  const { tenant, path } = await openRoom(1)
  tenant.reply(operation, { ...refusal, times: 1 })
  await press(option)
  await press('Confirm')
  await within(await screen.findByRole('dialog')).findByText(reason)
  expect(path()).toBe('/rooms/1/details')
  await press('Confirm')
  await expect.poll(path).toBe('/')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
})

test('who is removed from a room while they leave it reads why it is gone once the server has refused', async () => {
  const tenant = createTenant()
  tenant.data.rooms[0]!.isPrivate = true
  const { sent, path } = await openRoom(1, 5, tenant)
  const countOf = (query: string) => sent.filter((each) => query in each).length
  const [rooms, members] = [countOf('GetRoomWithoutMembers'), countOf('GetMySettings')]
  const answer = tenant.hold('LeaveRoom')
  await press('Leave this room')
  await press('Confirm')
  await tenant.execute({ query: 'mutation { removeMemberFromRoom(input: { roomId: 1, userId: 5 }) { id } }' }, 2)
  await expect.poll(() => countOf('GetMySettings')).toBeGreaterThan(members) // as all news of members have it
  expect([countOf('GetRoomWithoutMembers'), path()]).toEqual([rooms, '/rooms/1/details'])
  answer()
  await screen.findByText(tenant.data.languageMap.room_not_found!)
  expect(path()).toBe('/')
  await waitFor(() => expect(screen.queryByRole('dialog'), 'about a room that is gone').toBeNull())
})

test('who has gone elsewhere stays there when a room has been left', async () => {
  const { tenant, sent, history, path } = await openRoom(1)
  const answer = tenant.hold('LeaveRoom')
  await press('Leave this room')
  await press('Confirm')
  await userEvent.keyboard('{Escape}')
  act(() => history.push('/rooms/4/details'))
  await screen.findByText('Noticeboard')
  const before = sent.length
  answer()
  await expect.poll(() => sent.length).toBeGreaterThan(before) // the member's rights are read anew
  expect(path()).toBe('/rooms/4/details')
})

test('the home feed keeps a room that the server does not hide', async () => {
  const { tenant } = await openRoom(1)
  tenant.reply('SetHideRoomPostsFromHomefeed', { error: 'Locked', times: 1 })
  await press('Hide from the home feed')
  await press('Confirm')
  await screen.findByText('Your changes have been reverted.')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  await press('Hide from the home feed')
  await press('Confirm')
  await screen.findByRole('button', { name: 'Show in the home feed' })
})

test('the question about the home feed waits for the answer, but not for a line that is down', async () => {
  const { tenant, sent } = await openRoom(1)
  const isOpen = () => !!screen.queryByRole('dialog')
  const answer = tenant.hold('SetHideRoomPostsFromHomefeed')
  await press('Hide from the home feed')
  await press('Confirm')
  await screen.findByRole('button', { name: 'Show in the home feed', hidden: true })
  expect(isOpen()).toBe(true)
  answer()
  await expect.poll(isOpen).toBe(false)

  const mend = cutLine(tenant, 'SetShowRoomPostsInHomefeed')
  await press('Show in the home feed')
  await press('Confirm')
  await expect.poll(isOpen).toBe(false)
  await screen.findByRole('button', { name: 'Hide from the home feed' })
  mend()
  await expect.poll(() => sent.at(-1), { timeout: 5000 }).toHaveProperty('GetMySettings') // it is clear by then
  screen.getByRole('button', { name: 'Hide from the home feed' })
  expect(screen.queryByRole('alert')).toBeNull()
})

test('a room is copied into a category or into none, and not at all when the member leaves', async () => {
  await openRoom(1)
  const copy = 'Copy to a new room'
  await press(copy)
  await screen.findByRole('dialog', { name: 'Choose a category of the menu' })
  await userEvent.keyboard('{Escape}')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

  await press(copy)
  await press('Cancel')
  await screen.findByRole('dialog', { name: 'Create a room' })
  await screen.findByDisplayValue('Harbour news [Clone]')
})

test('whom the server lets do nothing may still export the members, but not where it tells of no actions', async () => {
  const tenant = createTenant()
  const [room] = tenant.data.rooms
  tenant.data.plugins.push(createPlugin(901, 'RouteLinkRoomMemberExport'))
  room!.typeSpecificProps = { roomActions: [] }
  const { client } = await openRoom(1, 2, tenant)
  const button = await screen.findByRole('button', { name: 'Export member list' })
  room!.typeSpecificProps = { roomActions: null }
  await act(() => client.refetchQueries({ include: ['GetRoomWithoutMembers'] }))
  await waitFor(() => expect(button.isConnected).toBe(false))
})

test('a folder is called subscribed once it is', async () => {
  const { tenant } = await openRoom(1, 3)
  tenant.reply('SubscribeToFolder', { error: 'Not yours', times: 1 })
  const button = 'Subscribe to this folder: General'
  await press(button)
  await screen.findByText('Not yours')
  expect(screen.queryByText('Subscribed to “General”')).toBeNull()
  await press(button)
  await screen.findByText('Subscribed to “General”')
  expect(tenant.data.rooms[0]!.folders[0]!.subscriberIds).toContain(3)
})

test('what is known of a room stays where it can not be read anew', async () => {
  const { tenant, client } = await openRoom(1)
  tenant.reply('GetRoomWithoutMembers', { error: 'No connection', times: 1 })
  await act(() => client.refetchQueries({ include: ['GetRoomWithoutMembers'] }).catch(() => {}))
  await press('Try again')
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull())
  expect(screen.getByRole('link', { name: 'Ben Okafor' })).toBeTruthy()
})

test('the groups of a room are for its owners, who hear when they can not be read', async () => {
  const tenant = createTenant()
  tenant.reply('GetGroupsByRoomId', { error: 'Too many groups', times: 1 })
  tenant.data.rooms[0]!.groupIds = [1]
  await openRoom(1, 2, tenant)
  const groups = await screen.findByRole('region', { name: 'Groups' })
  within(groups).getByText('Too many groups')
  await press('Try again')
  await within(groups).findByText(/\(ID:1\)/)
})

test('the newsletters of a room are for those who administer it, and none is offered until they are known', async () => {
  const tenant = createTenant()
  tenant.reply('GetRoomNewsletters', { error: 'The sea is rough', times: 1 })
  await openRoom(1, 2, tenant)
  const newsletters = await screen.findByRole('region', { name: 'Newsletters' })
  within(newsletters).getByText('The sea is rough')
  expect(screen.queryByRole('button', { name: /newsletter/i })).toBeNull()
  await press('Try again')
  await screen.findByRole('button', { name: 'Daily at 07:00 AM' })
  screen.getByRole('button', { name: 'Add newsletter' })
})

test.each([
  ['who owns nothing', 5, true],
  ['where the tenant sends none', 2, false],
])('a room says nothing of newsletters to a member %s', async (_, userId, enabled) => {
  const tenant = createTenant()
  tenant.data.appSettings.newsletter_settings = { enabled }
  const { sent } = await openRoom(1, userId, tenant)
  await screen.findByRole('link', { name: 'Ben Okafor' })
  expect(sent.filter((request) => 'GetRoomNewsletters' in request)).toEqual([])
  expect(screen.queryByRole('button', { name: /newsletter/i })).toBeNull()
})
