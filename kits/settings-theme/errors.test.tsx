import { act, render, screen } from '@testing-library/react'
import { installNativeShell } from 'tests/nativeShell'
import { expect, test, vi } from 'vitest'
import { ErrorMessageBox } from './ErrorMessageBox'
import { ErrorScreen } from './ErrorScreen'
import { GlobalLoader } from './GlobalLoader'
import { defaultTheme, ThemeProvider } from './themeIndex'

test('only developers see where an error happened', () => {
  const show = (hostname: string) => {
    vi.stubGlobal('location', { ...location, hostname })
    const { unmount } = render(<ErrorScreen stack="at line 7" />)
    const isShown = screen.queryByText('at line 7') !== null
    expect(screen.getByRole('alert').textContent).toMatch(/^Aw snap!/)
    unmount()
    return isShown
  }
  expect([show('localhost'), show('harbour.example')]).toEqual([true, false])
  installNativeShell() // its page lies on localhost
  expect(show('localhost')).toBe(false)
})

test('who can get no phrases reads German where the browser speaks it', () => {
  vi.spyOn(navigator, 'language', 'get').mockReturnValue('de-AT')
  render(<ErrorScreen showReloadButton />)
  expect(screen.getByRole('alert').textContent).toMatch(/^Hier ist etwas schiefgegangen/)
  screen.getByRole('button', { name: 'Neu laden' })
})

test('a message can leave by itself', () => {
  vi.useFakeTimers()
  render(
    <ThemeProvider theme={defaultTheme}>
      <ErrorMessageBox error={{ message: 'Wrong password' }} fadeOutTimeout={3000} />
    </ThemeProvider>,
  )
  expect(screen.getByRole('alert').textContent).toBe('Wrong password')
  act(() => vi.advanceTimersByTime(3000))
  expect(screen.queryByRole('alert')).toBeNull()
})

test('the page’s spinner shows while any part loads', () => {
  const spinner = document.createElement('div')
  spinner.id = 'global-loader-container'
  document.body.append(spinner)
  const first = render(<GlobalLoader />)
  const second = render(<GlobalLoader />)
  first.unmount()
  expect(spinner.style.opacity).toBe('1')
  second.unmount()
  expect(spinner.style.opacity).toBe('0')
  spinner.remove()
})
