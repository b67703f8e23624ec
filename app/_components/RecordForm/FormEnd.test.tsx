/*
 * Plays a whole form, with its field and its buttons, against saves, reads and uploads that the
 * tests settle by hand. A save first asks the field's `report`: an error from it stops the save, a
 * promise holds it up. Why a save has failed shows in `FormEnd` if that is there, else in a toast.
 * Until the record is on its way, Cancel gives the save up; from then on it is disabled and the
 * fields are inert.
 */
import { act, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { UnreadableField, useHeldBack } from 'kits/react-tools/HeldBack'
import { useStore } from 'kits/react-tools/useStore'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { CancelButton, FormEnd, SaveButton } from './FormEnd'
import { RecordFields } from './RecordFields'
import { useRecordForm } from './useRecordForm'

interface Badge {
  name: string
}
interface BadgeFormProps {
  read?: () => Promise<Badge>
  save: () => Promise<boolean>
  onEnd?: () => void
  hasEnd?: boolean
  /** What the field answers when it is to hand over its last words. */
  report?: () => unknown
}

function BadgeForm({ read, save, onEnd = () => {}, hasEnd = true, report = () => {} }: BadgeFormProps) {
  // `held` is given only along with `read`; without a reader the form has nothing but `empty` to
  // start from.
  const form = useRecordForm<Badge>({ empty: { name: '' }, held: read && { name: '' }, read, save })
  const name = useStore(form, ({ values }) => values.name)
  const buttons = (
    <>
      <CancelButton form={form} onClick={onEnd} />
      <SaveButton form={form} savedText="It is stored" onSaved={onEnd} />
    </>
  )
  return (
    <>
      <RecordFields form={form}>
        <Field report={report} value={name} onChange={(name) => form.change(() => ({ name }))} />
      </RecordFields>
      {hasEnd ? <FormEnd form={form}>{buttons}</FormEnd> : buttons}
    </>
  )
}

function Field({
  report,
  value,
  onChange,
}: {
  value: string
  onChange: (text: string) => void
  report: () => unknown
}) {
  // Registers `report` with the `HeldBack` that `RecordFields` puts around its children, which is
  // how a save gets to ask this field.
  useHeldBack(report)
  return <input aria-label="Name" value={value} onChange={({ target }) => onChange(target.value)} />
}

const button = (name: string) => screen.getByRole<HTMLButtonElement>('button', { name })
const press = (name: string) => userEvent.click(button(name))
const refuse = () => Promise.reject<true>(new Error('The sea is rough'))

test.each([
  ['above the buttons', true],
  ['by a toast where nothing else does', false],
])('a failure is told %s, and no more once the next try begins', async (_, hasEnd) => {
  // The first call rejects and later ones resolve to true, so the same button fails once and then
  // succeeds.
  const save = vi.fn(async () => true).mockImplementationOnce(refuse)
  renderWithTenant(<BadgeForm {...{ save, hasEnd }} />)
  await press('Save')
  const told = await screen.findAllByText('The sea is rough')
  // In `FormEnd` the alert stands right before Cancel, the first button. A toast is drawn
  // elsewhere, so for it the comparison gives false.
  expect(told.map((each) => each.closest('[role=alert]')?.nextElementSibling === button('Cancel'))).toEqual([hasEnd])
  await press('Save')
  await screen.findByText('It is stored')
  await expect.poll(() => screen.queryByText('The sea is rough')).toBeNull()
})

test('a field that holds up the save gets the focus, and tells the reason itself', async () => {
  const save = vi.fn()
  // The error carries the input itself, which is how the form knows where to put the focus.
  const report = () => new UnreadableField('Half a name', screen.getByRole('textbox'))
  renderWithTenant(<BadgeForm {...{ save, report }} />)
  await press('Save')
  await expect.poll(() => document.activeElement).toBe(screen.getByRole('textbox'))
  // `SaveFailure` leaves out what a field tells by itself, hence no text. The save has to stop
  // before `save` is called.
  expect([screen.queryByText('Half a name'), save.mock.calls]).toEqual([null, []])
})

test('a save that waits for an upload can be cancelled, and one that is on its way can’t', async () => {
  // `arrive` and `answer` do nothing until their promise has been created, which happens when the
  // form calls `report` or `save`.
  let arrive = () => {}
  const upload = () => new Promise<void>((done) => (arrive = done))
  let answer = (_: boolean) => {}
  const save = vi.fn(() => new Promise<boolean>((done) => (answer = done)))
  const onEnd = vi.fn()
  // Only the first report is an upload. Later ones answer undefined, so the second save isn't held
  // up.
  const report = vi.fn<() => unknown>().mockImplementationOnce(upload)
  renderWithTenant(<BadgeForm {...{ save, onEnd, report }} />)
  await press('Save')
  await press('Cancel')
  expect(onEnd).toHaveBeenCalledOnce()
  // The upload ends after Cancel. The save that waited for it must not go on from there.
  await act(async () => arrive())
  expect(save).not.toHaveBeenCalled()

  await press('Save')
  await expect.poll(() => button('Cancel').disabled).toBe(true)
  // What is typed now would not be part of what was sent, so the fields are locked along with
  // Cancel.
  expect(screen.getByRole('textbox').closest('[inert]')).not.toBeNull()
  // A second press while the first save is unanswered must not send the record twice; the count at
  // the end of the test proves it.
  await press('Save')
  await act(async () => answer(true))
  // One call comes from Cancel in the first attempt, the other from `onSaved` in the second.
  await expect.poll(() => onEnd.mock.calls).toHaveLength(2)
  expect(save).toHaveBeenCalledOnce()
})

test('fields are open until the last upload has ended, and again once a save is cancelled while the record is read', async () => {
  const uploads: (() => void)[] = []
  const answers: (() => void)[] = []
  const read = () => new Promise<Badge>((done) => answers.push(() => done({ name: '' })))
  const save = vi.fn(async () => true)
  const upload = () => new Promise<void>((done) => uploads.push(done))
  // Two uploads in a row stand for a file that is picked while another is on its way: the fields
  // are asked again once the first has ended, and answer with the second.
  const report = vi.fn<() => unknown>().mockImplementationOnce(upload).mockImplementationOnce(upload)
  renderWithTenant(<BadgeForm {...{ read, save, report }} />)
  // Answers the read with which the form opens. The save asks for another, whose answer is held
  // back until after Cancel.
  await act(async () => answers.shift()!())
  const isOpen = () => !screen.getByRole('textbox').closest('[inert]')
  await press('Save')
  await act(async () => uploads[0]!())
  expect([isOpen(), uploads.length]).toEqual([true, 2]) // another file was picked meanwhile
  await act(async () => uploads[1]!())
  expect(isOpen()).toBe(false)
  await press('Cancel')
  expect(isOpen()).toBe(true)
  await act(async () => answers.shift()!())
  // The late answer of that second read must neither lock the fields again nor lead to a save.
  expect([isOpen(), save.mock.calls]).toEqual([true, []])
})

test('who has left before the answer reads why it wasn’t stored', async () => {
  let fail = () => {}
  const save = () => new Promise<boolean>((_, reject) => (fail = () => reject(new Error('The sea is rough'))))
  const { rerender } = renderWithTenant(<BadgeForm save={save} />)
  await press('Save')
  // Waits until the record is on its way: before `save` has been called, `fail` would reject
  // nothing.
  await expect.poll(() => button('Cancel').disabled).toBe(true)
  // Takes the form off the screen, `SaveFailure` included, so a toast is the one place left for
  // the reason.
  rerender(<p>Another screen</p>)
  fail()
  await screen.findByText('The sea is rough')
})
