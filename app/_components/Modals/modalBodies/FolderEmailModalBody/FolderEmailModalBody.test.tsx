/*
 * Tests both forms of the folder's mail dialog: other folders get a button that opens a mail, a
 * help desk gets a field for an address of its own. Both tests render FolderEmailModalBody, so its
 * choice by type is covered too.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import FolderEmailModalBody from './FolderEmailModalBody'

test('a mail to a folder goes to its very address', async () => {
  // Keeps a real window from opening and records the address as the first argument.
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  renderWithTenant(<FolderEmailModalBody type="discussion" email="deck+night watch@mail.test" />)
  expect(screen.queryByRole('textbox')).toBeNull()
  await userEvent.click(screen.getByRole('button', { name: 'Email' }))
  expect(open.mock.calls[0]![0]).toBe('mailto:deck%2Bnight%20watch%40mail.test')
})

test('a help desk gets another address of its own once there is one to save', async () => {
  const save = vi.fn()
  renderWithTenant(
    <FolderEmailModalBody
      type="help_desk"
      email="folder@mail.test"
      defaultInboundEmail="help@quay.test"
      confirmAction={save}
    />,
  )
  const field = screen.getByRole<HTMLInputElement>('textbox', { name: 'Email address' })
  const submit = () => screen.queryByRole('button', { name: 'Submit' })
  // The known address fills the field but doesn't count as typed, so there is nothing to submit
  // yet.
  expect([field.value, submit()]).toEqual(['help@quay.test', null])
  await userEvent.clear(field)
  // Enter can submit a form with a single text field even without a button, so this reaches the
  // check for an empty address.
  await userEvent.keyboard('{Enter}')
  expect([submit(), save.mock.calls]).toEqual([null, []])
  await userEvent.type(field, 'desk@quay.test')
  await userEvent.click(submit()!)
  expect(save.mock.calls).toEqual([['desk@quay.test']])
})
