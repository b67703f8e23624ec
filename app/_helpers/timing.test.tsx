import { act, renderHook } from '@testing-library/react'
import { useDebounce } from 'kits/react-tools/useDebounce'
import { beforeEach, expect, test, vi } from 'vitest'
import { useEachMinute } from './time/useEachMinute'
import { useInterval } from './useInterval'
import { useThrottle } from './useThrottle'

beforeEach(() => {
  vi.useFakeTimers()
})
const calls: string[] = []
beforeEach(() => {
  calls.length = 0
})
const note = (name: string) => (value?: string) => void calls.push(value ? `${name} ${value}` : name)

test('a debounced call reports the last text to the newest callback, at the latest when its element goes', () => {
  const { result, rerender, unmount } = renderHook((name) => useDebounce(note(name), 300), { initialProps: 'first' })
  result.current('a')
  vi.advanceTimersByTime(299)
  result.current('ab')
  rerender('second')
  vi.advanceTimersByTime(299)
  expect(calls).toEqual([])
  vi.advanceTimersByTime(1)
  expect(calls).toEqual(['second ab'])
  result.current('abc')
  unmount()
  vi.advanceTimersByTime(300)
  expect(calls).toEqual(['second ab', 'second abc'])
})

test('a throttled call runs at once, then not again within the wait', () => {
  const { result, rerender } = renderHook((name) => useThrottle(note(name), 1000), { initialProps: 'first' })
  result.current()
  rerender('second')
  vi.advanceTimersByTime(999)
  result.current()
  vi.advanceTimersByTime(1)
  expect(calls).toEqual(['first'])
  result.current()
  expect(calls).toEqual(['first', 'second'])
})

test('an interval keeps its beat when only the callback changes, and pauses without a delay', () => {
  const { rerender } = renderHook(({ name, delay }) => useInterval(note(name), delay), {
    initialProps: { name: 'first', delay: 1000 as number | null },
  })
  act(() => vi.advanceTimersByTime(900))
  rerender({ name: 'second', delay: 1000 })
  act(() => vi.advanceTimersByTime(1100))
  expect(calls).toEqual(['second', 'second'])
  rerender({ name: 'third', delay: null })
  act(() => vi.advanceTimersByTime(5000))
  expect(calls).toEqual(['second', 'second'])
})

test('what goes by the clock is drawn anew only once it reads otherwise, also after it was about another time', () => {
  const midnight = new Date(2026, 11, 23).getTime()
  vi.setSystemTime(midnight - 90_000)
  let drawings = 0
  const { result, rerender } = renderHook(
    (end: number) => {
      drawings++
      return useEachMinute(() => Date.now() >= end)
    },
    { initialProps: 0 },
  )
  rerender(midnight)
  expect([result.current, drawings]).toEqual([false, 2])
  act(() => vi.advanceTimersByTime(60_000))
  expect(drawings).toBe(2)
  act(() => vi.advanceTimersByTime(60_000))
  expect([result.current, drawings]).toEqual([true, 3])
})
