import { act } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useJoinRoom } from './mutations/useJoinRoom'
import { useAllRooms } from './query/useAllRooms'
import { useRoom } from './query/useRoom'
import { useRoomList } from './query/useRoomList'
import { useRooms } from './query/useRooms'

test('a room shows as joined at once, until the server refuses', async () => {
  const tenant = createTenant()
  const room = tenant.data.rooms.find(({ memberIds }) => !memberIds.includes(1))!
  const { latest } = renderHookWithTenant(
    () => ({ ...useJoinRoom({ roomId: `${room.id}` }), isMember: useRoom({ roomId: room.id }).data.isMember }),
    { tenant },
  )
  await expect.poll(() => latest().isMember).toBe(false)
  const relent = tenant.reply('JoinRoom', { error: 'Full', delay: 20 })
  let refused: Promise<unknown> | undefined
  act(() => {
    refused = expect(latest().joinRoom()).rejects.toThrow('Full')
  })
  await expect.poll(() => latest().isMember).toBe(true)
  await act(() => refused)
  await expect.poll(() => latest().isMember).toBe(false)
  relent()
  await act(() => latest().joinRoom())
  expect(latest().isMember).toBe(true)
  expect(room.memberIds).toContain(1)
})

test("each member's list of rooms tells what that member is in each of them", async () => {
  const tenant = createTenant()
  tenant.data.rooms.splice(3)
  tenant.data.rooms.forEach((room, place) => {
    Object.assign(room, { memberIds: [1, 2], ownerIds: place ? [2] : [1] })
  })
  const { latest } = renderHookWithTenant(
    () => [useRoomList({ userId: 1, pageSize: 2 }), useRoomList({ userId: '2' })] as const,
    { tenant },
  )
  const ownsRooms = () => latest().map(({ roomList }) => roomList?.map(({ roomUser }) => roomUser?.isAdmin))
  await expect.poll(ownsRooms).toEqual([
    [true, false],
    [false, true, true],
  ])
  await act(() => latest()[0].fetchMore())
  await expect.poll(() => latest()[0].roomList?.length).toBe(3)
})

test('members see their rooms, and those of the whole tenant', async () => {
  const { latest, sent } = renderHookWithTenant(() => [useRooms().data, useAllRooms().data])
  expect(latest()).toEqual([[], []])
  await expect.poll(() => latest().every((rooms) => rooms.length > 0)).toBe(true)
  expect(sent).toEqual([{ GetRooms: { visibility: 'all' } }, { GetAllRooms: { visibility: 'publicPrivate' } }])
})
