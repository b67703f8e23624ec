/*
 * Follows the values of a form from the read through the fields and back. `Record` hands its form
 * out as it is drawn, so a test can compare what the form holds with what the input shows. The
 * input hands text over with a delay, and `Name` fills in an empty name by an effect; both could
 * change the values at a moment when the form must not take it, or must.
 */
import { act, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { DebouncedInput } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import { useEffect } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { RecordFields } from './RecordFields'
import { useRecordForm } from './useRecordForm'

const empty = { name: '' }
type Read = () => Promise<typeof empty>

type Form = ReturnType<typeof useRecordForm<typeof empty>>

function Name({ form }: { form: Form }) {
  // Runs again whenever the fields are drawn anew, not only at the first opening. A name that is
  // there already stays.
  useEffect(() => form.change(({ name }) => ({ name: name || 'Nameless' })), [form])
  const name = useStore(form, ({ values }) => values.name)
  return <DebouncedInput aria-label="Name" value={name} onChange={(name) => form.change(() => ({ name }))} />
}

interface RecordProps {
  read: Read
  held?: typeof empty
  onDraw: (form: Form) => void
}
function Record({ onDraw, ...record }: RecordProps) {
  const form = useRecordForm({ empty, save: async () => true, ...record })
  onDraw(form)
  return (
    <RecordFields form={form}>
      <Name form={form} />
    </RecordFields>
  )
}

function open(read: Read, held?: typeof empty) {
  // Set by `onDraw` during the first render, which is over before `open` returns.
  let form!: Form
  renderWithTenant(<Record {...{ read, held }} onDraw={(drawn) => (form = drawn)} />, { tenant: createTenant() })
  return form
}
const findField = () => screen.findByRole<HTMLInputElement>('textbox', { name: 'Name' })

test('a record that can’t be read shows why instead of empty fields, until it can', async () => {
  // Nothing is held here, so after the failed first read there are no values to draw fields from.
  const read = vi.fn<Read>().mockRejectedValueOnce(new Error('The sea is rough')).mockResolvedValue({ name: 'Pier' })
  open(read)
  await screen.findByText('The sea is rough')
  expect(screen.queryByRole('textbox')).toBeNull()
  await userEvent.click(screen.getByRole('button', { name: /try again/i }))
  expect((await findField()).value).toBe('Pier')
})

test('what is typed counts before it is handed over, and no more after the way back', async () => {
  const stored = { name: 'Pier' }
  const form = open(async () => stored, stored)
  await userEvent.type(await findField(), ' 9')
  // Comes while ' 9' may still wait in the input. The fields that go must not hand it over to the
  // form that was just reset.
  act(() => form.reset())
  expect((await findField()).value).toBe('Pier')
  await act(() => new Promise((done) => setTimeout(done, 400))) // longer than the field waits
  expect([form.get().values, form.isUnsaved()]).toEqual([stored, false])

  await userEvent.type(await findField(), ' 7')
  // Asked without a wait: text that the input still keeps back has to count as unsaved.
  expect(form.isUnsaved()).toBe(true)
  expect(form.get().values.name).toBe('Pier 7')
})

test('what a field fills in as it is drawn anew counts', async () => {
  const form = open(async () => empty, empty)
  await findField()
  // The name goes back to '' and the fields get a new key, so the effect in `Name` runs once more.
  // `Opening` stands before it and has the form take changes again first, else 'Nameless' would be
  // lost.
  act(() => form.reset())
  expect(form.get().values.name).toBe('Nameless')
})

test('what the client learns of the record elsewhere shows in the form, but for what was changed here', async () => {
  const [stored, renamed] = [{ name: 'Pier' }, { name: 'Mole' }]
  const record = { read: async () => stored, onDraw: () => {} }
  const { rerender } = renderWithTenant(<Record {...record} held={stored} />, { tenant: createTenant() })
  const field = await findField()
  rerender(<Record {...record} held={renamed} />)
  // Nothing was typed yet, so the new held name replaces 'Pier'.
  expect(field.value).toBe('Mole')
  await userEvent.type(field, ' 7')
  rerender(<Record {...record} held={stored} />)
  // By now the name was changed here: 'Mole 7' stays, though the held record says 'Pier' again.
  expect(field.value).toBe('Mole 7')
})
