/*
 * Publishes list changes on a test tenant under fake timers and watches when the hook's flag rises
 * and falls.
 */
import { act } from '@testing-library/react'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { afterEach, expect, test, vi } from 'vitest'
import { useUserListSubscription } from './useUserListSubscription'

afterEach(() => vi.useRealTimers())

test('a burst of changes raises one flag, which falls two seconds after the last', async () => {
  vi.useFakeTimers()
  const { tenant, latest } = renderHookWithTenant(() => useUserListSubscription({ roomId: '12' }))
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))
  const tell = (roomId: number, value: boolean) => {
    tenant.events.publish('userListUpdated', { appId: 7, roomId }, value)
    return pass(0)
  }
  // Lets the subscription start before anything is published.
  await pass(0)
  await tell(12, false)
  // Another room's change must not raise the flag.
  await tell(1, true)
  expect(latest().userListHasChanged).toBe(false)
  await tell(12, true)
  await pass(1500)
  await tell(12, true)
  await pass(1000)
  // A false doesn't lower the flag early. The last true came at 1500 ms, so it stands at 3499 and
  // falls at 3500.
  await tell(12, false)
  await pass(999)
  expect(latest().userListHasChanged).toBe(true)
  await pass(1)
  expect(latest().userListHasChanged).toBe(false)
})
