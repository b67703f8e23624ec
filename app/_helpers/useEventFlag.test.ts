/*
 * Drives the flag with fake timers, checking when it falls and how the reload count grows with one
 * event and with a burst.
 */
import { act, renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { useEventFlag } from './useEventFlag'

afterEach(() => vi.useRealTimers())

test('a burst asks for two reloads, one event for one', () => {
  vi.useFakeTimers()
  const { result } = renderHook(useEventFlag)
  const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms))
  const state = () => [result.current.isRaised, result.current.reloads]
  expect(state()).toEqual([false, 0])
  act(result.current.raise)
  expect(state()).toEqual([true, 1])
  pass(2000)
  expect(state()).toEqual([false, 1])

  // The second event restarts the 2 s, so the flag still stands 1999 ms later; its fall then adds
  // the third reload.
  act(result.current.raise)
  pass(1500)
  act(result.current.raise)
  pass(1999)
  expect(state()).toEqual([true, 2])
  pass(1)
  expect(state()).toEqual([false, 3])
})
