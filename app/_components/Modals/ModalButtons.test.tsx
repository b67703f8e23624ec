/*
 * Checks the lock that `ModalButtons` puts on the fields beside it, by way of a small form whose
 * saving the test ends by hand. One save is made to fail, to see the focus return; a second stays
 * pending while the buttons are taken away.
 */
import { act, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Button } from 'kits/buttons/buttonIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { ModalButtons } from './ModalButtons'

interface NameFormProps {
  save: () => Promise<unknown>
  hasButtons?: boolean
}

function NameForm({ save, hasButtons = true }: NameFormProps) {
  const { run, running, error } = useAction({ failure: 'here', close: () => {} })
  const submit = (event: { preventDefault: () => void }) => {
    event.preventDefault()
    run(save)
  }
  return (
    <form onSubmit={submit}>
      <label>
        Name <input />
      </label>
      {hasButtons && (
        <ModalButtons error={error}>
          <Button text="Cancel" onClick={() => {}} />
          <Button text="Save" loading={running} />
        </ModalButtons>
      )}
    </form>
  )
}

test('what is on its way takes no changes, and who has sent it by keyboard is in the field again after a failure', async () => {
  let fail = () => {}
  // Each save stays pending until `fail` is called, and each new one replaces `fail` with its own
  // rejection.
  const save = () => new Promise((_, reject) => (fail = () => reject(new Error('The sea is rough'))))
  const { rerender } = renderWithTenant(<NameForm save={save} />)
  const field = screen.getByRole('textbox')
  const isOpen = () => !field.closest('[inert]')
  await userEvent.type(field, 'Pier{Enter}')
  await expect.poll(isOpen).toBe(false)
  // The locked field has lost the focus to the page's body, while Cancel stays within reach.
  expect([document.activeElement, screen.getByText('Cancel').closest('[inert]')]).toEqual([document.body, null])
  await act(async () => fail())
  await screen.findByText('The sea is rough')
  await expect.poll(isOpen).toBe(true)
  expect(document.activeElement).toBe(field)

  await userEvent.keyboard('{Enter}')
  await expect.poll(isOpen).toBe(false)
  // Without its buttons the form must not stay locked, although the save is still pending.
  rerender(<NameForm save={save} hasButtons={false} />)
  expect(isOpen()).toBe(true)
})
