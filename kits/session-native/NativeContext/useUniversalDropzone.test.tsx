/*
 * Renders a small zone around the hook and uploads the same three files under different `accept`
 * values, checking which names reach the callback. One file carries an image type and the other
 * two only a file ending, so both ways of matching are tried.
 */
import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { useUniversalDropzone } from './useUniversalDropzone'

function Zone({ accept, callback }: { accept?: string; callback: (files: File[]) => void }) {
  const { rootProps, getInputProps } = useUniversalDropzone({ accept, callback })
  return (
    <div {...rootProps}>
      <input {...getInputProps()} data-testid="files" />
    </div>
  )
}

const files = [new File([''], 'a.png', { type: 'image/png' }), new File([''], 'b.vtt'), new File([''], 'c.pdf')]

it.each([
  ['image/*', ['a.png']],
  ['.vtt, .srt', ['b.vtt']],
  ['image/*,.pdf', ['a.png', 'c.pdf']],
  [undefined, ['a.png', 'b.vtt', 'c.pdf']],
])('takes the files that match %s', async (accept, names) => {
  const callback = vi.fn()
  render(<Zone accept={accept} callback={callback} />)
  // By default user-event filters by the input's `accept` itself, and the drop zone's own choice
  // would go untested.
  await userEvent.setup({ applyAccept: false }).upload(screen.getByTestId('files'), files)
  await vi.waitFor(() => expect(callback).toHaveBeenCalled())
  expect(callback.mock.calls[0]?.[0].map((file: File) => file.name)).toEqual(names)
})
