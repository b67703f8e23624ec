/*
 * Checks the colours that `sidebarColors` works out from a theme: their contrast in the light and
 * the dark theme, and what comes back for a sidebar colour that can't be parsed.
 */
import { getContrastRatio } from '@mui/material/styles'
import { darkTheme, defaultTheme } from 'kits/settings-theme/themeIndex'
import { expect, test } from 'vitest'
import { sidebarColors } from './sidebarColors'

test.each([
  ['light', defaultTheme],
  ['dark', darkTheme(defaultTheme)],
])('texts and icons can be read on a %s page', (_, { color }) => {
  const colors = sidebarColors(color)
  const { '--menu-background': plain, '--menu-selected-background': selected } = colors
  const contrasts = [
    ...[colors['--menu-text'], colors['--menu-heading'], colors['--menu-heading-icon'], colors['--menu-icon']].map(
      (front) => getContrastRatio(front, plain),
    ),
    ...[colors['--menu-selected-text'], colors['--menu-selected-icon']].map((front) =>
      getContrastRatio(front, selected),
    ),
  ]
  // The lowest ratio stands for all six; 4.5 is also the limit in `isReadable`.
  expect(Math.min(...contrasts)).toBeGreaterThanOrEqual(4.5)
  expect(selected).not.toBe(plain)
})

test('a colour that the UI kit cannot read leaves the menu standing', () => {
  // The upper-case name makes `getContrastRatio` throw, so no shade passes and `nearest` falls
  // back to the wanted one, neutral 200.
  const sidebar = 'RGB(20, 30, 40)'
  expect(sidebarColors({ ...defaultTheme.color, sidebar })).toMatchObject({
    '--menu-background': sidebar,
    '--menu-text': defaultTheme.color.neutral[200],
  })
})
