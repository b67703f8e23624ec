/*
 * Runs the browser check against real user agent strings, through `withCompatibleBrowserCheck` and
 * the page that it loads. `drawIn` fakes the browser and draws a screen with one heading, so the
 * heading tells whether the screen or the warning was drawn.
 */
import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { StaticSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { expect, it, vi } from 'vitest'
import { withCompatibleBrowserCheck } from './withCompatibleBrowserCheck'

const settings = { app: { vapp_id: 1, app_name: 'Test' }, theme: defaultTheme, isAuthenticatedVersion: true }

/**
 * The user agent must be faked before the screen is wrapped, since the check runs once while
 * wrapping and not at each render.
 */
function drawIn(userAgent: string) {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(userAgent)
  const Screen = withCompatibleBrowserCheck(({ title }: { title: string }) => <h1>{title}</h1>)
  render(
    <StaticSettingsProvider settings={settings}>
      <ThemeProvider theme={defaultTheme}>
        <Screen title="Home" />
      </ThemeProvider>
    </StaticSettingsProvider>,
  )
}

// The first string ends in `Edg/140.0`, which the pattern `Edge\/` doesn't match: only the older
// engine's spelling is turned away.
it.each([
  'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/140.0 Safari/537.36 Edg/140.0',
  'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/18.0 Safari/605.1.15',
  'Mozilla/5.0 (X11; Linux x86_64; rv:140.0) Gecko/20100101 Firefox/140.0',
])('lets %s through', (userAgent) => {
  drawIn(userAgent)
  expect(screen.getByRole('heading', { name: 'Home' })).toBeTruthy()
})

it('shows the way to a supported browser in place of the screen', async () => {
  // Keeps the click from opening a real window, and records the address.
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  drawIn('Mozilla/5.0 (Windows NT 10.0; WOW64; Trident/7.0; rv:11.0) like Gecko')
  // Waits with `findByRole`, as the warning arrives by a lazy import and nothing is drawn until
  // then.
  await userEvent.click(await screen.findByRole('button', { name: 'Firefox' }))
  expect(open.mock.calls[0]![0]).toBe('https://www.mozilla.org/firefox/new/')
  expect(screen.queryByRole('heading')).toBeNull()
})
