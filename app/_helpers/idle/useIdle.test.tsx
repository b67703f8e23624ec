import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { useIdle } from './useIdle'

const minute = 60_000
const seen: boolean[] = []
const watch = (enabled = true) =>
  renderHook(
    (on: boolean) => {
      const { isIdle } = useIdle({ timeToIdle: 29 * minute, inactivityEvents: [] }, on)
      if (seen.at(-1) !== isIdle) seen.push(isIdle)
      return isIdle
    },
    { initialProps: enabled },
  )
const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms))
const move = () => act(() => window.dispatchEvent(new Event('pointermove')))

beforeEach(() => {
  vi.useFakeTimers()
  seen.length = 0
})

test('a member without input for the whole time is idle until the next input', () => {
  const { result, rerender } = watch()
  wait(20 * minute)
  move()
  rerender(true) // with a new record of the same options
  wait(28 * minute)
  expect(result.current).toBe(false)
  wait(minute)
  expect(result.current).toBe(true)
  move()
  expect(result.current).toBe(false)
  wait(29 * minute)
  expect(result.current).toBe(true)
})

test('after a sleep, in which timers stood still, the first movement still finds the member idle', () => {
  watch()
  vi.setSystemTime(Date.now() + 8 * 60 * minute)
  act(() => {
    window.dispatchEvent(new Event('pointermove'))
    window.dispatchEvent(new Event('pointermove'))
  })
  expect(seen).toEqual([false, true, false])
})

test('a tab that slept while the member used another hears of that first, and asks nothing', async () => {
  watch()
  vi.setSystemTime(Date.now() + 8 * 60 * minute)
  const [otherTab, alsoHears] = [new BroadcastChannel('member-activity'), new BroadcastChannel('member-activity')]
  const isHeard = new Promise((done) => alsoHears.addEventListener('message', done))
  otherTab.postMessage('active')
  await act(() => isHeard)
  wait(28 * minute)
  expect(seen).toEqual([false])
  for (const channel of [otherTab, alsoHears]) channel.close()
})

test('switched off, nobody falls idle', () => {
  const { result, rerender } = watch(false)
  wait(60 * minute)
  expect(result.current).toBe(false)
  rerender(true)
  wait(29 * minute)
  rerender(false)
  move()
  expect(result.current).toBe(true)
})
