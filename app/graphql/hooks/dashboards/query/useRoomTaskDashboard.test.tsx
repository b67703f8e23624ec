/*
 * Checks against a fake tenant that the error of a failed reload does not outlive the request it
 * belongs to. First a reload fails while its list is shown, then one fails only after another
 * filter was asked for.
 */
import { act, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useRoomTaskDashboard } from './useRoomTaskDashboard'

test('a reload that failed is over once the list is asked for again', async () => {
  const tenant = createTenant()
  const { id } = tenant.data.rooms.find(({ name }) => name === 'Refit')!
  const { id: userId } = tenant.data.members.find(({ username }) => username === 'lena.berg')!
  const { latest: list } = renderHookWithTenant(() => useRoomTaskDashboard({ roomId: `${id}` }), { tenant, userId })
  const ask = (filterString: string) => act(() => list().getRoomTaskDashboard(filterString))
  await ask('q=cabin')
  await ask('')
  await waitFor(() => expect(list().data.posts).toHaveLength(30))
  tenant.reply('GetRoomTaskDashboard', { error: 'The sea is rough', times: 1 })
  await act(() => expect(list().refetchHeld()).rejects.toThrow('The sea is rough'))
  expect(list().error?.message).toBe('The sea is rough')
  await ask('q=cabin')
  expect(list().error).toBeUndefined()
  await ask('')
  expect(list().error).toBeUndefined()
  expect(list().data.posts).toHaveLength(30)

  // This reload stays open until `answer()` is called, so the next filter can be asked for in
  // between.
  const answer = tenant.hold('GetRoomTaskDashboard', { error: 'The wind is up' })
  // The failure is expected: swallowed here, it does not fail the test when `reload` is awaited
  // below.
  const reload = list()
    .refetchHeld()
    .catch(() => {})
  tenant.reply('GetRoomTaskDashboard', { delay: 1 })
  await ask('q=cabin')
  answer()
  await act(() => reload)
  expect(list().error).toBeUndefined()
})
