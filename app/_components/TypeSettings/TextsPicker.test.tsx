import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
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
