/*
 * Checks how icons are chosen and drawn in a DOM: pressable icons, system icons looked up by name,
 * and stored icons with their fallbacks. Glyphs are compared by their path data, which is item 4
 * of a Font Awesome definition. Stored glyphs come from tables that are imported on demand, so
 * those tests wait for the path, while image failures are fired by hand.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { StaticSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { expect, it, vi } from 'vitest'
import { getSystemIcon, Icon, IconImageSvgPreview } from './iconIndex'

/**
 * The images on cdn.test are expected in a sized copy, those on elsewhere.test under their own
 * address. `app_icon_url` is the last image to be tried.
 */
const settings = {
  app: { vapp_id: 1, app_name: 'Test', cdn_url: 'cdn.test', app_icon_url: 'https://cdn.test/app.png' },
  theme: defaultTheme,
  isAuthenticatedVersion: true,
}
const wrapper = ({ children }: { children: ReactNode }) => (
  <StaticSettingsProvider settings={settings}>
    <ThemeProvider theme={defaultTheme}>{children}</ThemeProvider>
  </StaticSettingsProvider>
)
const image = () => document.querySelector('img')
/**
 * Finds the placeholder by the role and label that `ContentLoader` gives its span; `image` above
 * sees real img elements only.
 */
const skeleton = () => screen.queryByRole('img', { name: 'Loading...' })
const paths = () => [...document.querySelectorAll('path')].map((path) => path.getAttribute('d'))

it('is a named button when it can be pressed, else decoration', async () => {
  const onClick = vi.fn()
  render(<Icon icon={getSystemIcon('faTrash')} label="Delete" onClick={onClick} />)
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  expect(onClick).toHaveBeenCalledTimes(1)
  expect(screen.getByRole('button', { name: 'Delete' })).toBe(document.activeElement)
})

it('draws the default glyph for a name that the system icons lack', () => {
  // 'constructor' is on the list because a plain object inherits a property of that name: a lookup
  // without `ownValue` would return a function instead of an icon.
  for (const name of ['faPlug', '', undefined, 'constructor']) expect(getSystemIcon(name)).toBe(getSystemIcon('none'))
  expect(getSystemIcon('faCog').icon[4]).not.toBe(getSystemIcon('none').icon[4])
})

it('draws a stored icon by the glyph of its name, and never asks for the image', async () => {
  const svgIcon = { name: 'faRss', type: 'solid', backgroundColor: 'rgb(1, 2, 3)' }
  render(<IconImageSvgPreview svgIcon={svgIcon} src="https://cdn.test/icon.png" size={80} />, { wrapper })
  // The table with faRss arrives asynchronously, so the path isn't there right after the first
  // render.
  await vi.waitFor(() => expect(paths()).toEqual([getSystemIcon('faRss').icon[4]]))
  expect(image()).toBeNull()
  const glyph = document.querySelector('svg')!
  expect(glyph.style.height).toBe('20px')
  expect(glyph.parentElement!.style).toMatchObject({
    width: '40px',
    backgroundColor: 'rgb(1, 2, 3)',
    borderRadius: '50%',
  })
})

it.each([
  ['an unknown name', { name: 'constructor', type: 'solid' }],
  ['no name', { name: null, type: 'solid' }],
])('draws the default glyph for a stored icon with %s', async (_, svgIcon) => {
  render(<IconImageSvgPreview svgIcon={svgIcon} size={80} />, { wrapper })
  await vi.waitFor(() => expect(paths()).toEqual([getSystemIcon('').icon[4]]))
})

it('falls back from the sized copy of an image to the icon of the tenant, and stops there', () => {
  render(<IconImageSvgPreview src="https://cdn.test/icon.png" size={80} />, { wrapper })
  expect(image()!.src).toBe('https://cdn.test/icon_80c80.png')
  fireEvent.error(image()!)
  expect(image()!.src).toBe('https://cdn.test/app_80c80.png')
  fireEvent.error(image()!)
  // The second failure changes nothing: the address stays the same, so a broken tenant icon can't
  // cause an endless loop of requests, and the skeleton remains.
  expect(image()!.src).toBe('https://cdn.test/app_80c80.png')
  expect(skeleton()).not.toBeNull()
})

it.each(['https://elsewhere.test/icon.png', undefined])('draws the fallback for the failing image %s', async (src) => {
  const fallback = { name: 'faBroadcastTower', type: 'solid' }
  const { rerender } = render(<IconImageSvgPreview src={src} fallbackSvgIcon={fallback} size={80} />, { wrapper })
  // Without a `src` there is no image that could fail, and the fallback glyph has to come by
  // itself.
  if (src) {
    expect(image()!.src).toBe(src)
    fireEvent.error(image()!)
  }
  await vi.waitFor(() => expect(paths()).toEqual([getSystemIcon('faBroadcastTower').icon[4]]))
  expect(skeleton()).toBeNull()
  rerender(<IconImageSvgPreview src="https://elsewhere.test/next.png" fallbackSvgIcon={fallback} size={80} />)
  // A failure belongs to its own address: a new `src` is tried although the one before it failed.
  expect(image()?.src).toBe('https://elsewhere.test/next.png')
})
