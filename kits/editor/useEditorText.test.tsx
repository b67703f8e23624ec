/*
 * Drives the hook under fake timers, with mocks for the owner's callback and for the two ways of
 * changing what the editor shows. The tests play typing, pauses and the owner's values in order,
 * then look at which calls arrived. Where a whole list of calls is compared, a report too many
 * fails just like a missing one.
 */
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { useEditorText } from './useEditorText'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function start(value?: string, defaultValue = '') {
  const onChange = vi.fn()
  const show = vi.fn()
  const exchangeImages = vi.fn()
  const hook = renderHook(
    ([given, doneUploading]: [string?, boolean?]) =>
      useEditorText({ value: given, defaultValue, onChange, doneUploading, show, exchangeImages }),
    { initialProps: [value, true] },
  )
  return {
    ...hook,
    onChange,
    show,
    exchangeImages,
    // Draws again with the owner's next props. As doneUploading is true unless told otherwise, a
    // plain give also ends a running upload; pass false to keep it going.
    give: (given?: string, doneUploading = true) => hook.rerender([given, doneUploading]),
    type: (...texts: string[]) => act(() => texts.forEach((text) => void hook.result.current.change(text))),
    // 300 ms is the hook's own debounce delay; with less, the report would still be waiting.
    pause: () => act(() => vi.advanceTimersByTime(300)),
  }
}

test('the owner hears of a text once, when typing pauses, and of a letter that was taken back', () => {
  const { type, pause, onChange } = start('a')
  type('ab', 'abc', 'ab')
  expect(onChange).not.toHaveBeenCalled()
  pause()
  // The owner's value is still 'a', yet it differs from the held 'ab' and so must be reported.
  type('a')
  pause()
  expect(onChange.mock.calls).toEqual([['ab'], ['a']])
})

test('what the owner hands back late takes nothing away; what it sets itself shows, and drops what waited', () => {
  const { type, pause, give, show, onChange } = start()
  type('a')
  pause()
  type('ab')
  give('a')
  expect(show).not.toHaveBeenCalled()
  // After typing, '' counts as a text and no longer falls back to the default. Taking it drops the
  // waiting 'ab'.
  give('')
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

test('stored images come into a text that is newer than what their owner had, who then hears of the rest', () => {
  const { type, pause, give, show, exchangeImages, onChange, result } = start()
  const text = (src: string, words = '') => `<p>${words}<img src="${src}"></p>`
  act(() => result.current.startUpload())
  type(text('blob:1'))
  pause()
  give(text('blob:1'), false)
  type(text('blob:1', 'more'))
  // The pair of addresses comes from comparing with the text reported earlier, but is exchanged in
  // the held one, which keeps 'more'. That differs from what was given, so a report follows.
  give(text('/stored.png'))
  expect(exchangeImages.mock.calls).toEqual([[new Map([['blob:1', '/stored.png']])]])
  expect(show).not.toHaveBeenCalled()
  pause()
  expect(onChange.mock.lastCall).toEqual([text('/stored.png', 'more')])
})

test('an owner who exchanges only one of two equal images hears of both', () => {
  const { type, pause, give, onChange } = start()
  type('<img src="blob:1"><img src="blob:1">')
  pause()
  give('<img src="/stored.png"><img src="blob:1">')
  pause()
  expect(onChange.mock.lastCall).toEqual(['<img src="/stored.png"><img src="/stored.png">'])
})

test("the owner's other texts wait while images upload, and make way for what is typed meanwhile", () => {
  const { type, pause, give, show, result } = start('a')
  act(() => result.current.startUpload())
  give('template', false)
  expect(show).not.toHaveBeenCalled()
  // The value is the same as before: the end of the upload lets the waiting text show.
  give('template')
  expect(show.mock.calls).toEqual([['template']])

  act(() => result.current.startUpload())
  give('other', false)
  type('typed')
  // Reporting 'typed' drops the waiting 'other', so the end of the upload shows nothing.
  pause()
  give('typed')
  expect(show).toHaveBeenCalledTimes(1)
  expect(result.current.held.current).toBe('typed')
})
