import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { ModalBodies } from '~/_components/Modals/ModalBodies'
import { useSendChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import { OnlinePresenceContextProvider } from '~/graphql/hooks/user/OnlinePresenceContext'
import { VideoCallNotificationContextProvider } from '~/Root/VideoCallNotification/VideoCallNotificationContext'
import { ChatHeader } from './ChatHeader'

function Chat({ roomId }: { roomId: number }) {
  const { sendChatMessage } = useSendChatMessage({ roomId })
  return (
    <>
      <ChatHeader key={roomId} roomId={roomId} />
      <button type="button" onClick={() => sendChatMessage('Hello')}>
        Write
      </button>
    </>
  )
}
const screenOf = (roomId: number) => (
  <OnlinePresenceContextProvider>
    <VideoCallNotificationContextProvider>
      <Chat roomId={roomId} />
    </VideoCallNotificationContextProvider>
  </OnlinePresenceContextProvider>
)
function openChat(roomId: number, setting: { tenant?: Tenant; userId?: number } = {}) {
  const client = renderWithTenant(screenOf(roomId), { start: `/rooms/${roomId}/chat`, ...setting })
  return { ...client, enter: (other: number) => client.rerender(screenOf(other)) }
}
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
const choose = async (name: string) => {
  await press('More')
  await userEvent.click(await screen.findByRole('menuitem', { name }))
}
const [rename, leave, remove] = ['Rename the chat', 'Leave the chat', 'Delete the chat']

test.each([
  ['an administrator who is in the chat', 1, [1, 2], [rename, leave, remove]],
  ['an administrator who is not', 1, [2], [rename, remove]],
  ['its owner', 5, [1, 5], [rename, leave, remove]],
  ['a member', 2, [1, 2, 5], [leave]],
])('%s is offered what they may do', async (_, userId, memberIds, offered) => {
  const tenant = createTenant()
  const room = tenant.data.rooms[0]!
  Object.assign(room, { memberIds, ownerIds: [5] })
  openChat(room.id, { tenant, userId })
  await screen.findByRole('heading', { name: room.name })
  await press('More')
  await waitFor(() => expect(screen.queryAllByRole('menuitem').map(({ textContent }) => textContent)).toEqual(offered))
})

test('a chat that others rename or delete is noticed at each entry and after a refused message', async () => {
  const { tenant, enter, history, sent } = openChat(101)
  const chat = tenant.data.chats[0]!
  const heading = (name: string) => screen.findByRole('heading', { name })
  await heading('Football on Thursdays')
  enter(105)
  await heading('Crew dinner')
  chat.name = 'Football on Fridays'
  const answer = tenant.hold('GetRoom')
  enter(101)
  screen.getByRole('heading', { name: 'Football on Thursdays' })
  answer()
  await heading('Football on Fridays')

  chat.name = 'Tennis'
  tenant.reply('SendChatMessage', { error: 'Not now', times: 1 })
  await press('Write')
  await heading('Tennis')
  tenant.reply('SendChatMessage', { error: 'Not now', times: 1 })
  tenant.reply('GetRoom', { error: 'Not now', times: 1 })
  await press('Write')
  await waitFor(() => expect(sent.filter((each) => 'GetRoom' in each)).toHaveLength(5))
  await heading('Tennis')

  chat.memberIds = []
  await press('Write')
  await waitFor(() => expect(screen.queryByRole('button', { name: 'More' })).toBeNull())
  expect(history.location.pathname, 'what was refused can be copied').toBe('/rooms/101/chat')
})

test('a chat that could not be read can be tried again; none at all counts as gone', async () => {
  const tenant = createTenant()
  tenant.reply('GetRoom', { error: 'Not now', times: 1 })
  const { history } = openChat(105, { tenant })
  await screen.findByText('An error occurred while loading room info.')
  tenant.reply('GetRoom', { body: { data: { getRoom: null } }, times: 1 })
  await press('Try again')
  await waitFor(() => expect(history.location.pathname).toBe('/'))
})

test.each([
  [remove, 'DeleteRoom', { deleteRoom: { __typename: 'Room', id: 105, deleted: false } }, 'Deleting of room'],
  [leave, 'LeaveRoom', { leaveRoom: null }, 'Leaving from room'],
])('"%s" leads home once the server has confirmed it', async (option, operation, data, failure) => {
  const { tenant, history } = openChat(105)
  tenant.reply(operation, { body: { data }, times: 1 })
  await choose(option)
  await press('Confirm')
  await screen.findByText(`${failure} "Crew dinner" has failed.`)
  expect(history.location.pathname).toBe('/rooms/105/chat')
  await press('Confirm')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(history.location.pathname).toBe('/')
  expect(tenant.data.chats.find(({ id }) => id === 105)?.memberIds).not.toContain(1)
})

test('owners start a call, which all others can join while it goes on', async () => {
  const { tenant, enter } = openChat(105, { userId: 2 })
  const call = (action: string) =>
    act(async () => void tenant.rootValue.updateUserActivity({ userId: 5, input: { action, meta: { roomId: 105 } } }))
  await screen.findByRole('heading', { name: 'Crew dinner' })
  await waitFor(() => expect(tenant.events.count('videoChatUpdated')).toBe(1))
  expect(screen.queryByRole('button', { name: /video call/ })).toBeNull()
  await call('video_call')
  const button = await screen.findByRole('button', { name: 'Join video call' })
  expect(button.parentElement?.textContent).toBe('1')
  await call('end_video_call')
  await waitFor(() => expect(screen.queryByRole('button', { name: /video call/ })).toBeNull())

  // the clients of all who are in it have died, and nobody tells
  await call('video_call')
  await screen.findByRole('button', { name: 'Join video call' })
  enter(102)
  await screen.findByRole('heading', { name: 'Ada Lindqvist' })
  tenant.reply('GetRoomVideoCallUsersCount', { body: { data: { getRoomVideoCallUsersCount: 0 } } })
  enter(105)
  await screen.findByRole('heading', { name: 'Crew dinner' })
  await waitFor(() => expect(screen.queryByRole('button', { name: /video call/ })).toBeNull())
})

test('a call outlasts whatever becomes of the room’s record', async () => {
  const tenant = createTenant()
  const bodies = { zoomVideo: ({ roomId }: { roomId: number }) => <input aria-label={`Call of ${roomId}`} /> }
  const { sent } = renderWithTenant(<ModalBodies value={bodies}>{screenOf(105)}</ModalBodies>, { tenant })
  await press('Start video call in this room')
  const call = await screen.findByRole('textbox', { name: 'Call of 105' })
  const reads = () => sent.filter((each) => 'GetRoom' in each).length
  tenant.data.chats.at(-1)!.name = 'Winter party'
  tenant.reply('SendChatMessage', { error: 'Not now', times: 2 })
  tenant.reply('GetRoom', { error: 'Not now', times: 1 })
  act(() => screen.getByText('Write').click())
  await waitFor(() => expect(reads()).toBe(2))
  act(() => screen.getByText('Write').click())
  await screen.findByText('Winter party')
  expect(call.isConnected).toBe(true)
})
