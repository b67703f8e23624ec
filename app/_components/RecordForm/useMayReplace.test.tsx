/*
 * Checks that a question still open when its form goes away is closed and answered with no.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import type { ReplaceAnswer } from './createRecordForm'
import { useMayReplace } from './useMayReplace'

function Form({ onAnswer }: { onAnswer: (answer: ReplaceAnswer) => void }) {
  const mayReplace = useMayReplace('page', { message: 'Replace theirs?', confirmButtonText: 'Replace' })
  // The key asked about is the hook's own, so the question opens; for other keys the answer would
  // be `true` at once.
  return (
    <button type="button" onClick={async () => onAnswer(await mayReplace(['page']))}>
      Save
    </button>
  )
}

test('the question goes with its form, and nothing is replaced', async () => {
  const onAnswer = vi.fn()
  const { rerender } = renderWithTenant(<Form onAnswer={onAnswer} />)
  await userEvent.click(screen.getByRole('button', { name: 'Save' }))
  await screen.findByText('Replace theirs?')
  // This unmounts the form while its promise is pending. The cleanup has to resolve it, or
  // `onAnswer` would never be called.
  rerender(<p>Another screen</p>)
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  expect(onAnswer.mock.calls).toEqual([[false]])
})
