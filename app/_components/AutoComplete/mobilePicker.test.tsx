import { fireEvent, screen } from '@testing-library/react'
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
