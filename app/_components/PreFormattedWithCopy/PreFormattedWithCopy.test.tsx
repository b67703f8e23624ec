/*
 * Covers copying by the button and by selection, with the value masked and shown, and the message
 * after a failure. The clipboard command is replaced, so the tests see what would have been
 * copied.
 */
import { createEvent, fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterEach, expect, test, vi } from 'vitest'
import { PreFormattedWithCopy } from './PreFormattedWithCopy'

// jsdom has no such command
afterEach(() => Reflect.deleteProperty(document, 'execCommand'))

test('a masked value is nowhere to be read and still copied in full', async () => {
  const copied: string[] = []
  // Takes the text from the focused textarea, as the command would. `push` returns the new length,
  // so the comparison yields true, which stands for success.
  document.execCommand = () => copied.push((document.activeElement as HTMLTextAreaElement).value) > 0
  vi.spyOn(console, 'log').mockReturnValue()
  const { container } = renderWithTenant(<PreFormattedWithCopy text="s3a gull" isPassword />)
  expect(container.innerHTML).not.toContain('gull')

  await userEvent.click(screen.getByRole('button', { name: 'Copy' }))
  await userEvent.click(screen.getByRole('button', { name: 'Copy' }))
  expect(copied).toEqual(['s3a gull', 's3a gull'])
  // Both presses copied, but the second falls within the second in which the first is still
  // confirmed, and so adds no message.
  expect(await screen.findAllByText('Copied to clipboard!')).toHaveLength(1)

  const discs = screen.getByRole('img', { name: 'Hidden' })
  const setData = vi.fn()
  // The discs are what a selection would hold; the handler has to put the value in their place.
  fireEvent(discs, createEvent.copy(discs, { clipboardData: { setData } }))
  expect(setData).toHaveBeenCalledWith('text/plain', 's3a gull')

  await userEvent.click(screen.getByRole('button', { name: 'Show' }))
  screen.getByText('s3a gull')
})

test('a copy that failed is not called one', async () => {
  document.execCommand = () => false
  vi.spyOn(console, 'log').mockReturnValue()
  renderWithTenant(<PreFormattedWithCopy text="harbour" />)
  await userEvent.click(screen.getByRole('button', { name: 'Copy' }))
  await screen.findByText('Oops, unable to copy')
  expect(screen.queryByText('Copied to clipboard!')).toBeNull()
})
