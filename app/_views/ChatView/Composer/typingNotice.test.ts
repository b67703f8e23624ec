/*
 * Checks which keys count as typing, and that the throttle shared by the module lets a first call
 * through at once and drops the others.
 */
import { expect, test, vi } from 'vitest'
import { isCharacterKeyPress, type KeyPress, throttledTypingEmit } from './typingNotice'

test.each([
  ['a letter', { which: 65 }, true],
  ['a key without a code', {}, true],
  ['an arrow', { which: 38 }, true],
  ['Enter', { which: 13 }, false],
  ['Backspace', { which: 8 }, false],
  ['a shortcut', { which: 65, ctrlKey: true }, false],
])('whether %s counts as typing', (_, event, isTyping) => {
  expect(isCharacterKeyPress(event as KeyPress)).toBe(isTyping)
})

test('all composers together tell at most once a second, and nothing after the last key', () => {
  vi.useFakeTimers({ now: Date.now() + 5000 })
  const [here, there] = [vi.fn(), vi.fn()]
  throttledTypingEmit(here)
  vi.advanceTimersByTime(600)
  throttledTypingEmit(there)
  vi.advanceTimersByTime(600)
  // At 1200 ms the call made at 600 ms has still not been caught up on.
  expect([here, there].map((notify) => notify.mock.calls.length)).toEqual([1, 0])
  // More than 1000 ms after the first call, this one passes immediately.
  throttledTypingEmit(there)
  expect(there).toHaveBeenCalledOnce()
  vi.useRealTimers()
})
