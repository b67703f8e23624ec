/*
 * Opens the dialog through useModal, as a page would, and plays the server by hand. createServer
 * leaves each request pending until the test answers it, which makes it possible to act in
 * between: to submit twice, or to close the dialog before a refusal comes in.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'

/**
 * openModal comes from a hook, so a component is needed to call it.
 */
function Opener({ confirmAction }: { confirmAction: (name: string) => Promise<unknown> }) {
  const { openModal } = useModal()
  return (
    <button type="button" onClick={() => openModal(ModalTypes.subscribeSearch, { title: 'Follow' }, { confirmAction })}>
      Open
    </button>
  )
}

/** It answers when told to, with a failure or without. */
function createServer() {
  // Replaced at each call of confirmAction, so it settles the latest request; before the first
  // call it does nothing.
  let answer = (_failure?: Error) => {}
  const confirmAction = vi.fn(
    (_name: string) =>
      new Promise<void>((resolve, reject) => {
        answer = (failure) => (failure ? reject(failure) : resolve())
      }),
  )
  // Wrapped in a function that looks up the variable when called. Returning answer itself would
  // hand out the first one, which does nothing.
  return { confirmAction, answer: (failure?: Error) => answer(failure) }
}

test('a search gets its name once the server has taken it', async () => {
  const { confirmAction, answer } = createServer()
  renderWithTenant(<Opener confirmAction={confirmAction} />)
  await userEvent.click(screen.getByText('Open'))
  const field = await screen.findByPlaceholderText<HTMLInputElement>('Enter name for saved search')
  const save = () => screen.queryByRole('button', { name: 'Save' })
  // Enter in the empty field: nothing is sent, no button appears and the focus stays.
  await userEvent.type(field, '{Enter}')
  expect([document.activeElement === field, save(), confirmAction.mock.calls]).toEqual([true, null, []])

  await userEvent.type(field, '  ')
  // A double click and then Enter make three attempts, but only one request goes out while the
  // first is unanswered. Two blanks count as a name and are sent untrimmed.
  await userEvent.dblClick(save()!)
  await userEvent.type(field, '{Enter}')
  expect(confirmAction.mock.calls).toEqual([['  ']])
  await act(async () => answer(new Error('Too many searches')))
  // After the refusal the dialog still holds the reason and the name.
  expect([screen.getByRole('alert').textContent, field.value]).toEqual(['Too many searches', '  '])

  // Typing goes on after the two blanks that were kept, hence the name "  Ropes" below.
  await userEvent.type(field, 'Ropes{Enter}')
  await act(async () => answer())
  expect([confirmAction.mock.lastCall, screen.queryByRole('dialog')]).toEqual([['  Ropes'], null])
})

test('who has closed the dialog hears of a refusal, too', async () => {
  const { confirmAction, answer } = createServer()
  renderWithTenant(<Opener confirmAction={confirmAction} />)
  await userEvent.click(screen.getByText('Open'))
  await userEvent.type(await screen.findByRole('textbox'), 'Ropes{Enter}')
  // Closed while the request is still pending, so there is no dialog left to show the error in
  // when it is refused.
  fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Escape' })
  expect(screen.queryByRole('dialog')).toBeNull()
  await act(async () => answer(new Error('Too many searches')))
  expect(screen.getByText('Too many searches')).toBeTruthy()
})
