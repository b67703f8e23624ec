import { fireEvent, screen } from '@testing-library/react'
import { useModalContext } from 'kits/editor/modals/modalIndex'
import { fakeMedia } from 'kits/settings-theme/fakeMedia'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { EntityType } from '~/types/typesIndex'
import { AutoComplete } from './AutoComplete'

test('options that come while the full-screen picker is fetched are offered in it', async () => {
  fakeMedia({ width: 390 })
  const { rerender } = renderWithTenant(<AutoComplete label="Groups" loading options={[]} />)
  fireEvent.click(await screen.findByRole('button', { name: 'Groups' }))
  rerender(<AutoComplete label="Groups" options={[{ id: 'group-1', type: EntityType.group, label: 'Sales' }]} />)
  expect(await screen.findByRole('option', { name: 'Sales' })).toBeTruthy()
})

let drawings = 0
function Body() {
  drawings++
  return <AutoComplete label="Groups" options={[{ id: 'group-1', type: EntityType.group, label: 'Sales' }]} />
}
function Opener() {
  const { openModal } = useModalContext()
  return <button type="button" onClick={() => openModal(undefined, { title: 'Picker' }, {}, Body)} />
}

test('a dialog comes to rest though its picker gets another list with each drawing', async () => {
  renderWithTenant(<Opener />)
  fireEvent.click(screen.getByRole('button'))
  await screen.findByRole('combobox', { name: 'Groups' })
  await new Promise((done) => setTimeout(done, 300))
  expect(drawings).toBeLessThan(5)
})
