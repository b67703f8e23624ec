/*
 * Checks the paging of a room's groups against a simulated tenant. Two hooks for the same room,
 * one of them with a search, run side by side, so that either would show up in the other's list.
 */
import { act } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useGroupsByRoomId } from './groupsHooksIndex'

test('the groups of a room come page by page, and each search has a list of its own', async () => {
  const tenant = createTenant()
  // Links each of the tenant's groups to the room, which makes more than one page of 30.
  tenant.data.rooms[0]!.groupIds = tenant.data.groups.map(({ id }) => id)
  const { latest, sent } = renderHookWithTenant(
    () => [useGroupsByRoomId({ roomId: '1' }), useGroupsByRoomId({ roomId: 1, searchValue: 'Galley' })] as const,
    { tenant },
  )
  const lengths = () => latest().map(({ data, hasMore }) => [data?.length, hasMore])
  await expect.poll(lengths).toEqual([
    [30, true],
    [1, false],
  ])
  await act(() => latest()[0].fetchMore())
  await expect.poll(lengths).toEqual([
    [tenant.data.groups.length, false],
    [1, false],
  ])
  // `'1'` and `1` both go out as the number 1.
  expect(sent.slice(0, 2)).toEqual([
    { GetGroupsByRoomId: { input: { roomId: 1, searchValue: '' } } },
    { GetGroupsByRoomId: { input: { roomId: 1, searchValue: 'Galley' } } },
  ])
})
