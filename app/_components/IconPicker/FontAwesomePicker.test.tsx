import Dialog from '@mui/material/Dialog'
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { FontAwesomePicker } from './FontAwesomePicker'
import { allIconKeys, findIconKeys } from './iconNames'

test('a search finds names by what stands under their icons', () => {
  expect(findIconKeys('')).toHaveLength(88)
  expect(findIconKeys(' ')[0]).toBe(allIconKeys[12])
  expect(findIconKeys('STAR')).toEqual(findIconKeys('star'))
  expect(findIconKeys('Address bo')).toEqual(['AddressBook'])
  expect(new Set(allIconKeys).size).toBe(allIconKeys.length)
})

test('an icon is found and chosen by keyboard or pointer', async () => {
  const onSelect = vi.fn()
  const closeDialog = vi.fn()
  renderWithTenant(
    <Dialog open onClose={closeDialog}>
      <FontAwesomePicker onSelect={onSelect} />
    </Dialog>,
  )
  const field = screen.getByRole('combobox')
  await userEvent.click(field)
  const total = () => Number(screen.queryAllByRole('option')[0]?.getAttribute('aria-setsize') ?? 0)
  expect(total()).toBe(88)
  expect(screen.getAllByRole('option').length).toBeLessThan(20)

  await userEvent.type(field, 'addressb')
  await waitFor(() => expect(total()).toBe(1))
  await userEvent.keyboard('{ArrowDown}{Enter}')
  expect(onSelect).toHaveBeenLastCalledWith('faAddressBook')
  expect(screen.queryByRole('option')).toBeNull()

  await userEvent.keyboard('{ArrowDown}')
  expect(total()).toBe(1)
  await userEvent.keyboard('{Escape}')
  expect(screen.queryByRole('option')).toBeNull()
  expect(closeDialog).not.toHaveBeenCalled()

  await userEvent.clear(field)
  await waitFor(() => expect(total()).toBe(88))
  await userEvent.click(screen.getAllByRole('option')[0]!)
  expect(onSelect).toHaveBeenLastCalledWith(`fa${allIconKeys[12]}`)

  await userEvent.type(field, 'no such icon')
  await waitFor(() => expect(screen.queryByRole('listbox')).toBeNull())
  await userEvent.keyboard('s')
  expect(field).toHaveProperty('value', 'no such icons')
})
