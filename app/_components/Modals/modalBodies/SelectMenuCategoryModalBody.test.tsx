/*
 * Draws the dialog's body with a mocked closeAction and follows both ways out of it, cancelling
 * and confirming a chosen category.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import SelectMenuCategoryModalBody from './SelectMenuCategoryModalBody'

test('any category that holds rooms can be chosen, or none', async () => {
  const closeAction = vi.fn()
  renderWithTenant(<SelectMenuCategoryModalBody closeAction={closeAction} />)
  const user = userEvent.setup()
  await user.click(screen.getByRole('button', { name: 'Cancel' }))
  // Confirm is drawn only once a category is chosen, so an empty choice can't be confirmed.
  expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull()

  await user.click(screen.getByRole('combobox'))
  const names = (await screen.findAllByRole('option')).map(({ textContent }) => textContent)
  expect(names).toEqual(expect.arrayContaining(['Rooms', 'MS Polaris', 'Retired ships']))
  for (const other of ['Favorites', 'Chats', 'Direct messages', 'Home']) expect(names).not.toContain(other)
  await user.click(screen.getByRole('option', { name: 'MS Polaris' }))
  await user.click(screen.getByRole('button', { name: 'Confirm' }))
  // The first call came from Cancel and has no arguments at all; the second carries the id of the
  // chosen category, not its label.
  expect(closeAction.mock.calls).toEqual([[], ['polarisSection']])
})
