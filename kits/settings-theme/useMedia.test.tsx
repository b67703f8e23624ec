/*
 * Tries the hooks that follow the window and the device's store. `fakeMedia` sets the width that
 * the queries are answered for, and the function it returns changes that width later. Such changes
 * and the state updates run inside `act`, so that React has drawn again before the result is read.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { fakeMedia } from './fakeMedia'
import { defaultTheme, ThemeProvider } from './themeIndex'
import { useLocalStorage } from './useLocalStorage'
import { useMedia } from './useMedia'
import { useMobileDesktopMedia } from './useMobileDesktopMedia'

test('the device class follows the width of the window', () => {
  // The widths test the edges of the default breakpoints: 640 is still mobile, and 1241 is the
  // first beyond the tablet's 1240.
  const change = fakeMedia({ width: 640 })
  const { result } = renderHook(useMobileDesktopMedia, {
    wrapper: ({ children }) => <ThemeProvider theme={defaultTheme}>{children}</ThemeProvider>,
  })
  expect(result.current).toEqual({ type: 'mobile', isMobile: true, isTablet: false, isDesktop: false })
  act(() => change({ width: 1000 }))
  expect(result.current.isTablet).toBe(true)
  act(() => change({ width: 1241 }))
  expect(result.current.isDesktop).toBe(true)
})

test('a query without a value gives the fallback', () => {
  fakeMedia({ width: 500 })
  const answer = (queries: string[], values: string[]) =>
    renderHook(() => useMedia(queries, values, 'fallback')).result.current
  // The second query matches, but position 1 has no value. In the next call nothing matches, and
  // position -1 has none either.
  expect(answer(['(max-width: 100px)', '(max-width: 600px)'], ['small'])).toBe('fallback')
  expect(answer(['(max-width: 100px)'], ['small', 'surplus'])).toBe('fallback')
})

test('a stored value is kept as JSON and other keys can be read at any time', () => {
  localStorage.setItem('width', '320')
  const { result } = renderHook(() => useLocalStorage('width', 52))
  // Both updates come before the next drawing; if they started from the drawn value, the result
  // would be 321.
  act(() => {
    result.current[1]((width) => width + 1)
    result.current[1]((width) => width + 1)
  })
  expect(result.current[0]).toBe(322)
  expect(localStorage.getItem('width')).toBe('322')
  localStorage.setItem('other', '7')
  // A key that isn't there answers with the hook's own initial value, 52.
  expect([result.current[2]('other'), result.current[2]('missing')]).toEqual([7, 52])
})
