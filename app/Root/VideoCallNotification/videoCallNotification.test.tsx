import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { ModalBodies } from '~/_components/Modals/ModalBodies'
import { useRoomVideoCallUsersCount } from '~/graphql/hooks/rooms/query/useRoomVideoCallUsersCount'
import { OnlinePresenceContextProvider, useOnlinePresence } from '~/graphql/hooks/user/OnlinePresenceContext'
import { VideoCallNotificationContextProvider } from './VideoCallNotificationContext'

function Frame() {
  const { data } = useRoomVideoCallUsersCount({ roomId: 1 })
  return (
    <p>
      {data} in the call, {useOnlinePresence().userActivity.status}
    </p>
  )
}

/** The client of Ada, and what others do in a room's call. */
async function openClient() {
  const tenant = createTenant()
  const client = renderWithTenant(
    <OnlinePresenceContextProvider>
      <ModalBodies value={{ zoomVideo: ({ roomId }) => `The call of room ${roomId}` }}>
        <VideoCallNotificationContextProvider>
          <Frame />
        </VideoCallNotificationContextProvider>
      </ModalBodies>
    </OnlinePresenceContextProvider>,
    { tenant },
  )
  await waitFor(() => expect(tenant.events.count('videoChatUpdated')).toBe(1))
  let id = 0
  const tell = (userCount: number, { member = 2, roomId = 1, userAction = 'join', again = false } = {}) =>
    act(async () => {
      if (!again) id++
      const actionUser = tenant.data.members[member - 1]
      tenant.events.publish('videoChatUpdated', { id, appId: 7, userId: 1, roomId, userCount, userAction, actionUser })
    })
  return { ...client, tenant, tell }
}
const notices = () => screen.queryAllByText(/room call/).map(({ textContent }) => textContent?.split('.')[0])

test('each notice leads to its own call, and goes once the member is there', async () => {
  const { tell, history, rerender } = await openClient()
  await tell(1)
  await screen.findByText('Video chat started')
  await tell(2, { member: 3 })
  await tell(2, { member: 3, again: true })
  await tell(1, { member: 1, roomId: 2 })
  await waitFor(() =>
    expect(notices()).toEqual([
      'Ben Okafor has started "Harbour news" room call',
      'Chiara Rossi has joined "Harbour news" room call',
      'Ada Lindqvist has started "Safety first" room call',
    ]),
  )
  expect(screen.getAllByText('Video chat started')).toHaveLength(1)
  screen.getByText('2 in the call, offline')

  const press = (place: number, name: string) =>
    userEvent.click(within(screen.getAllByText(/room call/)[place]!).getByRole('button', { name }))
  await press(0, 'View room messages')
  await waitFor(() => expect(notices()).toEqual(['Ada Lindqvist has started "Safety first" room call']))
  expect(history.location.pathname).toBe('/rooms/1/chat')

  await press(0, 'join video call')
  await waitFor(() => expect(notices()).toEqual([]))
  expect(history.location.pathname).toBe('/rooms/2/chat')
  await screen.findByText('The call of room 2')

  await tell(1)
  await screen.findByRole('button', { name: 'join video call' })
  await tell(0, { userAction: 'leave' })
  screen.getByRole('button', { name: 'View room messages' })
  expect(screen.queryByRole('button', { name: 'join video call' })).toBeNull()

  rerender(<p>Signed out</p>)
  await waitFor(() => expect(notices()).toEqual([]))
})

test('a large call keeps no other toast from the screen', async () => {
  const { tell } = await openClient()
  for (let userCount = 2; userCount <= 12; userCount++) await tell(userCount, { member: userCount })
  await waitFor(() => expect(notices()).toHaveLength(3))
  act(() => void window.dispatchEvent(new Event('offline')))
  await screen.findByText('You have no internet connection')
})

test.each([
  ['somebody leaves', '/', { userAction: 'leave' }],
  ['the member looks at that chat', '/rooms/1/chat', {}],
  ['the member may not see the room', '/', { roomId: 99 }],
])('no notice when %s', async (_, path, event) => {
  const { tell, history } = await openClient()
  act(() => history.push(path))
  await tell(3, event)
  await tell(4, { ...event, member: 3 })
  await screen.findByText(`${'roomId' in event ? 0 : 4} in the call, offline`)
  await waitFor(() => expect(document.querySelector('.toast-container')!.childElementCount).toBe(0))
})
