/*
 * Takes one mounted `useRoom` from no room to room 1, room 2 and back to none, to show that no
 * room's data stands in for another's.
 */
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useRoom } from './useRoom'

test('a room is empty until it has come, and where the address names none', async () => {
  const { latest, rerender, sent } = renderHookWithTenant(useRoom, { initialProps: { roomId: Number.NaN } })
  expect(latest()).toMatchObject({ loading: false, data: {} })
  rerender({ roomId: 1 })
  expect(latest().data).toEqual({})
  await expect.poll(() => latest().data.name).toBe('Harbour news')
  rerender({ roomId: 2 })
  expect(latest().data).toEqual({})
  rerender({ roomId: Number.NaN })
  expect(latest()).toMatchObject({ loading: false, data: {} })
  expect(latest().data.name).toBeUndefined()
  // The two renders with `NaN` asked nothing, so just rooms 1 and 2 were requested.
  expect(sent).toEqual([{ GetRoomWithoutMembers: { roomId: 1 } }, { GetRoomWithoutMembers: { roomId: 2 } }])
})
