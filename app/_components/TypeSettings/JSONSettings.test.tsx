/*
 * Tests that a text typed into the settings field is merged with what somebody else changed
 * meanwhile. A small component owns the settings and hands its current value and setter out
 * through module variables: with these the test plays the colleague and looks at the outcome. Each
 * case focuses the field, changes the page size from outside, types and leaves.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { useState } from 'react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { JSONSettings } from './JSONSettings'
import type { TypeSettings } from './TypeSettingsForm'

const stored = { region: 'north', pageSize: 200, box: true }
let held: TypeSettings
let change: (update: (settings: TypeSettings) => TypeSettings) => void

function Settings() {
  const [settings, setSettings] = useState<TypeSettings>(stored)
  held = settings
  change = setSettings
  return <JSONSettings settings={settings} reserved={['box']} change={setSettings} />
}

const theirs = { ...stored, pageSize: 300 }
const invalid = 'Invalid JSON for settings'

// A page size of 200 is what the field showed already, so it counts as no change and the 300
// stays. Where the text drops the key, that is a removal, and it wins over the 300.
test.each<[string, TypeSettings, string?]>([
  ['{"region":"south","pageSize":200}', { ...theirs, region: 'south' }],
  ['{"pageSize":200}', { pageSize: 300, box: true }],
  ['{"region":"north"}', { region: 'north', box: true }],
  [
    '\n{"region":["north",7],"pageSize":200,"deep":{"sea":null}} ',
    { ...theirs, region: ['north', 7], deep: { sea: null } },
  ],
  ['{}', { box: true }],
  ['{"region":"south",}', theirs, invalid],
  ['["south"]', theirs, invalid],
  ['null', theirs, invalid],
  ['5', theirs, invalid],
  ['', theirs, invalid],
  ['{"region":"south","box":false}', theirs, 'Please set “box” by its box, not here.'],
])('%s, written while a colleague asks for larger pages', async (text, expected, reason) => {
  renderWithTenant(<Settings />)
  const field = await screen.findByRole<HTMLTextAreaElement>('textbox', { name: 'Custom settings:' })
  // Must come before the colleague's change: a field without focus would take the 300 into its
  // text at once.
  act(() => field.focus())
  act(() => change((settings) => ({ ...settings, pageSize: 300 })))
  expect(JSON.parse(field.value)).toEqual({ region: 'north', pageSize: 200 })
  fireEvent.change(field, { target: { value: text } })
  expect(held).toEqual(expected)
  expect(screen.queryByRole('alert')?.textContent).toBe(reason)
  act(() => field.blur())
  const { box: _, ...shown } = expected
  // Leaving rewrites a readable text from the settings now in force; a refused one stays as typed.
  if (reason) expect(field.value).toBe(text)
  else expect(JSON.parse(field.value)).toEqual(shown)
})
