import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterEach, expect, test, vi } from 'vitest'
import {
  useDeleteFolder,
  useDeleteRoom,
  useJoinRoom,
  useLeaveRoom,
  useSetHideRoomPostsFromHomefeed,
  useSetShowRoomPostsInHomefeed,
} from '~/graphql/hooks/rooms/roomsHooksIndex'
import { readCountsAgain } from './readCountsAgain'
import { UnreadNotificationsContextProvider, useUnreadNotificationCounts } from './UnreadNotificationsContext'

afterEach(() => vi.useRealTimers())

const Badge = ({ of }: { of: string }) => <span title={of}>{useUnreadNotificationCounts(of).unreadCount}</span>

async function draw(tenant = createTenant()) {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const counts: Record<string, number> = { l1: 3, l2: 98 }
  tenant.data.unreadCounts[1] = counts
  const { sent } = renderWithTenant(
    <UnreadNotificationsContextProvider>
      {['l1', 'l2', 'vh', 'l9'].map((key) => (
        <Badge key={key} of={key} />
      ))}
    </UnreadNotificationsContextProvider>,
    { tenant },
  )
  const shown = () => ['l1', 'l2', 'vh', 'l9'].map((key) => screen.getByTitle(key).textContent)
  await waitFor(() => expect(shown()).toEqual(['3', '98', '99+', '0']))
  const publish = (roomId: number) =>
    act(async () => tenant.events.publish('unreadPostCountUpdate', { appId: 7, userId: 1, roomId, action: 'new_post' }))
  const asked = (query = 'GetCountForRoom') => sent.filter((operation) => query in operation).length
  return { tenant, counts, shown, publish, sent, asked }
}

test('a burst of events costs two queries and leaves the newest counts, home included', async () => {
  const { counts, shown, publish, sent, asked } = await draw()
  for (const count of [98, 99, 100]) {
    counts.l2 = count
    await publish(2)
  }
  expect(asked()).toBe(1)
  await act(() => vi.advanceTimersByTimeAsync(1000))
  await waitFor(() => expect(shown()).toEqual(['3', '99+', '99+', '0']))
  expect(asked()).toBe(2)

  counts.l1 = 0
  counts.l2 = 5
  await publish(1)
  await waitFor(() => expect(shown()[0]).toBe('0'))
  await act(() => vi.advanceTimersByTimeAsync(1000))
  await publish(2)
  await waitFor(() => expect(shown()).toEqual(['0', '5', '5', '0']))
  await publish(0)
  expect(sent.at(-1)).toEqual({ GetCountForRoom: { action: 'new_post', roomId: 0 } })
})

test('coming back to the page loads all counts, also when they are those of the last load', async () => {
  const { tenant, counts, shown, publish, asked } = await draw()
  counts.l1 = 4
  await publish(1)
  await waitFor(() => expect(shown()[0]).toBe('4'))
  counts.l1 = 3
  act(() => void window.dispatchEvent(new Event('focus')))
  await waitFor(() => expect(shown()[0]).toBe('3'))

  tenant.reply('GetAllMyUnreadNotifications', { body: { data: { getAllMyUnreadNotifications: {} } } })
  act(() => void window.dispatchEvent(new Event('focus')))
  await act(() => vi.advanceTimersByTimeAsync(1100))
  expect(asked('GetAllMyUnreadNotifications')).toBe(3)
  expect(shown()).toEqual(['3', '98', '99+', '0'])
})

test('one lost answer leaves no menu without counts, nor with old ones', async () => {
  const tenant = createTenant()
  loseAnswer(tenant, 'GetAllMyUnreadNotifications')
  const { counts, shown } = await draw(tenant)
  counts.l1 = 4
  loseAnswer(tenant, 'GetAllMyUnreadNotifications')
  act(() => void window.dispatchEvent(new Event('focus')))
  await waitFor(() => expect(shown()[0]).toBe('4'))
})

test('a burst of changes has all counts read twice', async () => {
  const { asked } = await draw()
  for (let times = 0; times < 10; times++) {
    readCountsAgain()
    readCountsAgain()
    await act(() => vi.advanceTimersByTimeAsync(50))
  }
  await act(() => vi.advanceTimersByTimeAsync(4000))
  expect(asked('GetAllMyUnreadNotifications')).toBe(1 + 2)
})

test('counts of rooms and of all hold by the time at which they were asked for, not by that of their answers', async () => {
  const { tenant, counts, shown, publish, asked } = await draw()
  const [l1, l2] = [{ l1: 4 }, { l2: 9 }]
  const answerRoom = tenant.hold('GetCountForRoom', { body: { data: { getCountForRoom: l2 } } })
  await publish(2)
  const old = { getAllMyUnreadNotifications: { ...counts, l2: 1 } }
  const answerAll = tenant.hold('GetAllMyUnreadNotifications', { body: { data: old } })
  readCountsAgain()
  await waitFor(() => expect(asked('GetAllMyUnreadNotifications')).toBe(2))
  tenant.reply('GetCountForRoom', { body: { data: { getCountForRoom: l1 } } })
  await publish(1)
  await waitFor(() => expect(shown()[0]).toBe('4'))
  answerAll()
  await waitFor(() => expect(shown()).toEqual(['4', '1', '5', '0']))
  answerRoom()
  await act(() => vi.advanceTimersByTimeAsync(3000))
  expect(shown()).toEqual(['4', '1', '5', '0'])
  expect(asked('GetAllMyUnreadNotifications')).toBe(2)

  const answerBefore = tenant.hold('GetCountForRoom', { body: { data: { getCountForRoom: l1 } } })
  await publish(1)
  await waitFor(() => expect(asked()).toBe(3))
  tenant.reply('GetCountForRoom', { body: { data: { getCountForRoom: { l1: 5 } } } })
  await publish(2) // its answer has the counts of others, too
  await waitFor(() => expect(shown()[0]).toBe('5'))
  answerBefore()
  await act(() => vi.advanceTimersByTimeAsync(3000))
  expect(shown()[0]).toBe('5')
})

function Changes() {
  const changes = {
    Hide: useSetHideRoomPostsFromHomefeed({ roomId: 1 }).setHideRoomPostsFromHomefeed,
    Show: useSetShowRoomPostsInHomefeed({ roomId: 1 }).setShowRoomPostsInHomefeed,
    Delete: useDeleteFolder().deleteFolder,
    Leave: useLeaveRoom({ roomId: 1 }).leaveRoom,
    Join: useJoinRoom({ roomId: 1 }).joinRoom,
    'Delete all': useDeleteRoom({ roomId: 1 }).deleteRoom,
  }
  return Object.entries(changes).map(([name, change]) => (
    <button key={name} type="button" onClick={() => void change({ roomId: 1, folderId: 1 })}>
      {name}
    </button>
  ))
}

test('the counts follow what the member changes', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const tenant = createTenant()
  tenant.data.rooms[0]!.ownerIds.push(1)
  renderWithTenant(
    <UnreadNotificationsContextProvider>
      <Badge of="l1" />
      <Badge of="vh" />
      <Changes />
    </UnreadNotificationsContextProvider>,
    { tenant },
  )
  const shown = () => ['l1', 'vh'].map((key) => screen.getByTitle(key).textContent)
  await waitFor(() => expect(shown()).toEqual(['3', '4']))
  const steps = {
    Hide: ['3', '1'],
    Show: ['3', '4'],
    Delete: ['1', '2'],
    Leave: ['0', '1'],
    Join: ['1', '2'],
    'Delete all': ['0', '1'],
  }
  for (const [change, counts] of Object.entries(steps)) {
    fireEvent.click(screen.getByRole('button', { name: change }))
    await waitFor(() => expect(shown(), change).toEqual(counts))
    await act(() => vi.advanceTimersByTimeAsync(1000))
  }
})

test('a text counts as its number, and what is none as nothing', async () => {
  const { tenant, shown, publish } = await draw()
  const body = (field: string, counts: object) => ({ body: { data: { [field]: counts } } })
  const odd = { l1: { count: 3 }, l2: '100', vh: '5', l9: null }
  tenant.reply('GetAllMyUnreadNotifications', body('getAllMyUnreadNotifications', odd))
  act(() => void window.dispatchEvent(new Event('focus')))
  await waitFor(() => expect(shown()).toEqual(['0', '99+', '5', '0']))
  tenant.reply('GetCountForRoom', body('getCountForRoom', { l1: '7', l2: { count: 3 } }))
  await publish(1)
  await waitFor(() => expect(shown()).toEqual(['7', '0', '7', '0']))
})
