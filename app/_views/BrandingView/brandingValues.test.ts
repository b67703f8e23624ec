/*
 * Checks when the branding form offers a preview. One stored tenant is the base, each case lays a
 * change over it, and findChanges tells isModified which fields differ.
 */
import { defaultTheme } from 'kits/settings-theme/themeIndex'
import { createTenant } from 'tenant/src/tenant'
import { expect, test } from 'vitest'
import { findChanges } from '~/_components/RecordForm/takeOverChanges'
import { type BrandingValues, brandingRules, isModified, toBrandingValues } from './brandingValues'

/**
 * Written as pickers don't write them, short or in lower case, so the first case holds only if
 * toBrandingValues brings stored colours into the same form: "#abc" has to become "#AABBCC".
 */
const color = { ...defaultTheme.color, primary: '#abc', secondary: '#4f788c', errorColor: '#AABBCC' }
const stored = toBrandingValues({ app: createTenant().data.appSettings, theme: { ...defaultTheme, color } })

test.each<[string, Partial<BrandingValues>, boolean]>([
  ['the same color, as pickers write it', { primaryColor: '#AABBCC', secondaryColor: '#4F788C' }, false],
  ['another color', { errorColor: '#AABBCD' }, true],
  ['one other shade', { customNeutralPalette: { ...stored.customNeutralPalette, 50: '#FFFFFE' } }, true],
  ['another name', { appName: 'Crew' }, true],
  ['colors and a name that are only taken away', { secondaryColor: null, errorColor: null, appName: '' }, false],
  ['a picture', { appIcon: { file: new File([], 'icon.png'), url: 'blob:' } }, false],
])('whether a preview is offered after %s', (_, change, expected) => {
  const values = { ...stored, ...change }
  expect(isModified(values, findChanges(values, stored, brandingRules))).toBe(expected)
})
