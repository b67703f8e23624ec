/*
 * Pins down which colours `themeSettingsForm` accepts, which faulty one it names first, and what
 * the resulting form holds. The forms are compared as ordered lists of entries, so a field that
 * moves, appears or drops out fails the test.
 */
import { expect, test } from 'vitest'
import { type ThemeInput, themeSettingsForm } from './themeSettingsForm'

const primaryColor = { hex: '1d6b5f' }
/**
 * Palettes may mix plain strings with picker values, with or without the hash.
 */
const neutralPalette = { 50: '#EEEEF2', 700: { hex: '21233E' } }

// Three or six hexadecimal digits pass in either case, with at most one hash; four, five or no
// digits don't.
test.each<[hex: string, passes: boolean]>([
  ['abc', true],
  ['#AbCdEf', true],
  ['', false],
  ['abcd', false],
  ['abcde', false],
  ['##abcdef', false],
  ['abcdeg', false],
])('%j as a colour: %s', (hex, passes) => {
  const result = themeSettingsForm({ primaryColor: { hex } })
  expect(result).toEqual(passes ? { form: expect.any(FormData) } : { invalidColor: 'Primary color' })
})

// The first three rows hold two faulty colours each, so they fail if the order of the checks
// changes. In the last, a valid neutral palette lets the check go on to the sidebar.
test.each<[string, Partial<ThemeInput>]>([
  ['Secondary color', { secondaryColor: { hex: 'x' }, errorColor: { hex: 'x' } }],
  ['Error color', { errorColor: { hex: 'x' }, neutralPalette: { 50: 'x' } }],
  ['Neutral Palette', { neutralPalette: { ...neutralPalette, 100: 'x' }, sidebarPalette: { textColor: 'x' } }],
  ['Sidebar Palette', { neutralPalette, sidebarPalette: { textColor: { hex: 'x' } } }],
])('%s is the first that is no colour', (invalidColor, theme) => {
  expect(themeSettingsForm({ primaryColor, ...theme })).toEqual({ invalidColor })
})

test('sends only what was given, in the order that the server expects', () => {
  const entries = (theme: ThemeInput) => {
    const result = themeSettingsForm(theme)
    return 'form' in result && [...result.form]
  }
  const appIconFile = new File(['i'], 'icon.png')
  const appLogoFile = new File(['l'], 'logo.png')
  // An empty name is left out, and a primary colour alone brings no `theme_settings`.
  expect(entries({ primaryColor, appName: '' })).toEqual([['theme_color', '1d6b5f']])
  // The error colour has no field of its own, so it brings the JSON along. There colours carry a
  // hash, while `theme_color` goes without; three digits stay three.
  expect(entries({ primaryColor: { hex: '#abc' }, errorColor: { hex: '#c00' } })).toEqual([
    ['theme_color', 'abc'],
    [
      'theme_settings',
      '{"color":{"primary":"#abc","secondary":"","neutral":null,"sidebarCustom":null,"errorColor":"#c00"}}',
    ],
  ])
  const everything = { secondaryColor: { hex: 'f2a93b' }, appIconFile, appLogoFile, appName: 'Crew', neutralPalette }
  // The palette arrives in the JSON exactly as given, its mixed notation included.
  expect(entries({ primaryColor, ...everything })).toEqual([
    ['theme_color', '1d6b5f'],
    ['secondary_theme_color', 'f2a93b'],
    ['app_icon', appIconFile],
    ['app_logo', appLogoFile],
    ['app_name', 'Crew'],
    ['theme_settings', expect.stringContaining(`"secondary":"#f2a93b","neutral":${JSON.stringify(neutralPalette)}`)],
  ])
})
