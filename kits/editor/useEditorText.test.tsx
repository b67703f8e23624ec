import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { useEditorText } from './useEditorText'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function start(value?: string, defaultValue = '') {
  const onChange = vi.fn()
  const show = vi.fn()
  const hook = renderHook(
    (given: string | undefined) => useEditorText({ value: given, defaultValue, onChange, show }),
    {
      initialProps: value,
    },
  )
  return {
    ...hook,
    onChange,
    show,
    type: (...texts: string[]) => act(() => texts.forEach((text) => void hook.result.current.change(text))),
    pause: () => act(() => vi.advanceTimersByTime(300)),
  }
}

test('the owner hears of a text once, when typing pauses, and of a letter that was taken back', () => {
  const { type, pause, onChange } = start('a')
  type('ab', 'abc', 'ab')
  expect(onChange).not.toHaveBeenCalled()
  pause()
  type('a')
  pause()
  expect(onChange.mock.calls).toEqual([['ab'], ['a']])
})

test('what the owner hands back late takes nothing away; what it sets itself shows, and drops what waited', () => {
  const { type, pause, rerender, show, onChange } = start()
  type('a')
  pause()
  type('ab')
  rerender('a')
  expect(show).not.toHaveBeenCalled()
  rerender('')
  expect(show.mock.calls).toEqual([['']])
  pause()
  expect(onChange.mock.calls).toEqual([['a']])
})

test('nothing waits when the field is left or goes; a reset drops what waits', () => {
  const { type, pause, result, onChange, unmount } = start('', 'start')
  expect(result.current.held.current).toBe('start')
  type('one')
  act(() => result.current.report())
  type('two')
  act(() => result.current.reset())
  pause()
  type('three')
  unmount()
  expect(onChange.mock.calls).toEqual([['one'], ['three']])
})
