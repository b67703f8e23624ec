import { act } from '@testing-library/react'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { useTrackUserVideoViewTime } from './trackingHooksIndex'

test('a watched video is reported with its position, but for its start and end', async () => {
  const { latest, sent, tenant } = renderHookWithTenant(() => useTrackUserVideoViewTime({ atomId: 5 }))
  tenant.reply('TrackUserVideoViewTime', { error: 'Nobody hears of it' })
  for (const seconds of [0, 12.5, Number.NaN, undefined]) act(() => void latest().trackUserVideoViewTime(seconds))
  const atOneEnd = { TrackUserVideoViewTime: { input: { atomId: 5 } } }
  const inside = { TrackUserVideoViewTime: { input: { atomId: 5, secondsWatched: 12.5 } } }
  await expect.poll(() => sent).toEqual([atOneEnd, inside, atOneEnd, atOneEnd])
})

test('the end of a video is told once there is a connection again, a refused one no more', async () => {
  const { latest, sent, tenant } = renderHookWithTenant(() => useTrackUserVideoViewTime({ atomId: 5 }))
  vi.useFakeTimers()
  vi.spyOn(tenant, 'execute').mockRejectedValueOnce(new TypeError('Failed to fetch'))
  const tell = async () => {
    const isTold = latest().trackUserVideoViewTime()
    await vi.advanceTimersByTimeAsync(5000)
    return isTold
  }
  expect(await tell()).toBe(true)
  tenant.reply('TrackUserVideoViewTime', { error: 'Not for you' })
  expect(await tell()).toBe(false)
  expect(sent).toHaveLength(3)
})
