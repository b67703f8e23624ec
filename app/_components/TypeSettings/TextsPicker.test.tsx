/*
 * Tests that text typed or pasted into the picker isn't lost without Enter: leaving the field
 * makes it an entry, and until then the field reports that it holds something back. The wrapper
 * keeps the texts in its state and shows the latest through a module variable.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { HeldBack } from 'kits/react-tools/HeldBack'
import { useState } from 'react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { TextsPicker } from './TextsPicker'

let held: unknown
function Picker({ stored }: { stored: unknown }) {
  const [texts, setTexts] = useState(stored)
  held = texts
  return <TextsPicker label="Search base" texts={texts} onChange={setTexts} />
}

// In the last case the stored 7 becomes '7', so the pasted one is no second entry. The commas of
// the first don't split it.
test.each([
  [undefined, 'ou=people,dc=pier', ['ou=people,dc=pier']],
  ['north', 'south', ['north', 'south']],
  [[7, 'north'], '7', ['7', 'north']],
])('to %j comes what is pasted, without Enter', async (stored, pasted, expected) => {
  renderWithTenant(<Picker stored={stored} />)
  await userEvent.click(await screen.findByRole('combobox', { name: 'Search base' }))
  await userEvent.paste(pasted)
  await userEvent.tab()
  expect(held).toEqual(expected)
})

test('who leaves by Escape is asked about what is typed', async () => {
  const fields = new Set<() => unknown>()
  const holdsBack = () => [...fields].some((report) => report())
  renderWithTenant(
    <HeldBack value={fields}>
      <Picker stored={['north']} />
    </HeldBack>,
  )
  await userEvent.type(await screen.findByRole('combobox'), 'sou')
  expect(holdsBack()).toBe(true)
  await userEvent.tab()
  expect([held, holdsBack()]).toEqual([['north', 'sou'], false])
})
