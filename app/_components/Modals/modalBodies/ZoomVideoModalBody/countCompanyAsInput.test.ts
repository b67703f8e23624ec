/*
 * Runs the idle timer against a test meeting under fake time, to see when company in a call keeps
 * a member from counting as idle.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { useIdle } from '~/_helpers/idle/useIdle'
import { countCompanyAsInput } from './countCompanyAsInput'
import { createTestMeeting } from './meeting/createTestMeeting'

const minute = 60_000

// The member id after the last colon decides who is somebody else: 'Ada: at home:1' is still
// member 1, while a telephone number without an id is company.
test.each([
  ['alone', [], true],
  ['with another device of theirs', [{ name: 'Ada: at home:1' }], true],
  ['with somebody else', [{ name: 'Ben:2' }], false],
  ['with somebody by telephone', [{ name: '+49 30 1234' }], false],
])('a member who touches nothing in a call counts as there only beside others: %s', (_, others, isGone) => {
  vi.useFakeTimers()
  const { result } = renderHook(() => useIdle({ timeToIdle: 29 * minute, timeToAnswer: minute }))
  const { meeting } = createTestMeeting([{ name: 'Ada: at work:1' }, ...others])
  onTestFinished(countCompanyAsInput(meeting))
  act(() => vi.advanceTimersByTime(40 * minute))
  expect(result.current.isIdle).toBe(isGone)

  // Moves the clock without running timers, so no count bridges the gap.
  vi.setSystemTime(Date.now() + 8 * 60 * minute) // the laptop sleeps
  act(() => vi.advanceTimersByTime(2 * minute))
  expect(result.current.isIdle).toBe(true)
})
