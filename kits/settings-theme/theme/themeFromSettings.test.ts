/*
 * Pins down how colours are read and how a tenant's settings become tokens. The first tests give
 * `describeColor` and `rgbToHex` accepted and refused forms; the table of cases then sends whole
 * settings through `themeFromSettings`. Each row names just the colours it is about, since they
 * are compared with `toMatchObject`.
 */
import { expect, test } from 'vitest'
import { describeColor, rgbToHex } from './colors'
import { defaultNeutralPalette, defaultTheme } from './defaultTheme'
import { type ThemeSource, themeFromSettings } from './themeFromSettings'
import type { NeutralPalette } from './tokens'

// The two greys sit on either side of the limit: #7d7d7d has a brightness of 125, which isn't
// above 125 and gets white text, while #7e7e7e has 126 and gets the dark one.
test.each([
  ['#FFCA30', '#ffca30', '#333333'],
  ['#7d7d7d', '#7d7d7d', '#ffffff'],
  ['#7e7e7e', '#7e7e7e', '#333333'],
  ['rgb(22, 160, 134)', '#16a086', '#ffffff'],
  ['rgba(0, 0, 0, .5)', '#000000', '#ffffff'],
])('%s is described with the text colour that reads on it', (color, hexString, contrast) => {
  expect(describeColor(color)).toMatchObject({ hexString, contrast })
})

test('alpha becomes two more digits', () => {
  // Half of 255 is 127.5, which rounds to 128, or 80 in hexadecimal. Read back, 128 / 255 is
  // 0.502, and rounding to two places makes it 0.5 again.
  expect(rgbToHex('rgba(255, 0, 0, 50%)')).toBe('ff000080')
  expect(rgbToHex(1, 2, 3, 1)).toBe('010203ff')
  expect(describeColor('rgba(255, 0, 0, 0.5)').rgb).toEqual({ red: 255, green: 0, blue: 0, alpha: 0.5 })
})

// `#abc` fails here because short forms are widened by `readColor`, before this function sees
// them.
test.each(['', '#abc', '112233', '#11223344', 'teal', 'rgb(256, 0, 0)', 'rgba(1, 2, 3, 2)', 'rgba(1, 2, 3, 101%)'])(
  '"%s" cannot be read',
  (color) => expect(() => describeColor(color)).toThrow(),
)

/**
 * Changes just the two shades from which `sidebar` and `sidebarSelected` are taken.
 */
const neutral = { ...defaultNeutralPalette, 400: '#444444', 600: '#666666' }
const fallback = { primary: '#9e3c84', primaryText: '#ffffff', secondary: '', derivedSecondary: '#9e3c84' }
/**
 * `errorColor` is passed on as it was typed, so it stays in upper case where `primary` comes out
 * in lower case.
 */
const cases: [string, ThemeSource, Partial<typeof defaultTheme.color>][] = [
  ['nothing set', { app_settings: {} }, { ...fallback, sidebar: '#3C3E5A', errorColor: '#9E3C84' }],
  [
    'a second colour alone',
    { app_settings: { theme_color_b: 'rgb(22, 160, 134)' } },
    { secondary: '#16a086', derivedSecondary: '#16a086', derivedSecondaryText: '#ffffff' },
  ],
  [
    'saved branding wins entirely',
    {
      theme_settings: { color: { primary: '#23489B', secondary: '', neutral, errorColor: '' } },
      app_settings: { theme_color_a: '#ffffff', theme_color_b: '#ffffff' },
    },
    {
      primary: '#23489b',
      derivedSecondary: '#23489b',
      neutral,
      sidebar: '#666666',
      sidebarSelected: '#444444',
      errorColor: '',
    },
  ],
  [
    'slips in saved branding',
    { theme_settings: { color: { primary: '#ABC', secondary: 'nonsense', neutral: null } } },
    { primary: '#aabbcc', secondary: '', derivedSecondary: '#aabbcc', neutral: defaultNeutralPalette },
  ],
  [
    'an incomplete palette',
    { theme_settings: { color: { primary: '', neutral: { 50: '#fff', 100: '?' } as NeutralPalette } } },
    { ...fallback, neutral: { ...defaultNeutralPalette, 50: '#fff' } },
  ],
  ['an empty first colour', { app_settings: { theme_color_a: '' } }, fallback],
]
test.each(cases)('theme from settings: %s', (_, source, color) => {
  const theme = themeFromSettings(source)
  expect(theme.color).toMatchObject(color)
  // The colours are the same on both sides, so this compares everything beside them with the
  // defaults.
  expect(theme).toEqual({ ...defaultTheme, color: theme.color })
})
