/*
 * Draws a button that shows the current mode with some colours of the theme and switches the mode
 * when clicked. The tests vary what decides the mode at the start: the system's preference, the
 * stored choice and the tenant's `dark_mode_available`.
 */
import { act, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import { fakeMedia } from '../fakeMedia'
import { StaticSettingsProvider } from '../settings/StaticSettingsProvider'
import type { AppSettings } from '../settings/types'
import { defaultTheme, useDarkMode, useTheme, withDarkMode, withTheme } from '../themeIndex'

function Switch() {
  const [enabled, setEnable] = useDarkMode()
  const { color, palette } = useTheme()
  return (
    <button type="button" onClick={() => setEnable(enabled ? 0 : 1)}>
      {`${palette.mode} ${color.white} ${color.neutral[600]} ${color.sidebar} ${color.sidebarSelected}`}
    </button>
  )
}
/**
 * `withDarkMode` is the outer one, so that the theme and `Switch` both stand below its provider.
 */
const Page = withDarkMode(withTheme(Switch))

const start = (app: Partial<AppSettings>) =>
  render(
    <StaticSettingsProvider settings={{ app: app as AppSettings, theme: defaultTheme, isAuthenticatedVersion: true }}>
      <Page />
    </StaticSettingsProvider>,
  )
/**
 * In the order of the button's text: mode, white, neutral 600, sidebar, selected sidebar entry.
 * `color.white` turns #222222 in the dark, so it names a role, not a hue.
 */
const light = 'light #ffffff #3C3E5A #3C3E5A #7F8099'
const dark = 'dark #222222 #E3E3EB #B8BAD6 #D8D9E8'

test('starts with the system, then only the member changes it, also for the next start', async () => {
  const change = fakeMedia({ isDark: true })
  const { unmount } = start({ dark_mode_available: true })
  const button = screen.getByRole('button')
  expect(button.textContent).toBe(dark)

  // The system's preference counts for the first state only; a later change must leave the page as
  // it is.
  act(() => change({ isDark: false }))
  expect(button.textContent).toBe(dark)

  act(() => change({ isDark: true }))
  await userEvent.click(button)
  expect(button.textContent).toBe(light)
  expect(localStorage.getItem('dark-mode-enabled')).toBe('0')

  unmount()
  // The system is dark again by now, so light can only come from the stored 0.
  start({ dark_mode_available: true })
  expect(screen.getByRole('button').textContent).toBe(light)
})

test('a tenant without dark mode is light whatever was chosen', () => {
  fakeMedia({ isDark: true })
  localStorage.setItem('dark-mode-enabled', '1')
  start({})
  expect(screen.getByRole('button').textContent).toBe(light)
})

test('an unreadable choice counts as none, and a full store does not hold the switch', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  fakeMedia({ isDark: true })
  localStorage.setItem('dark-mode-enabled', 'yes please')
  start({ dark_mode_available: true })
  expect(screen.getByRole('button').textContent).toBe(dark)

  // From here on every write to the store throws; the button must turn light all the same.
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full')
  })
  await userEvent.click(screen.getByRole('button'))
  expect(screen.getByRole('button').textContent).toBe(light)
  expect(console.error).toHaveBeenCalledTimes(2)
})
