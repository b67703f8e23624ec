import { act, configure, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useModalContext } from 'kits/editor/modals/modalIndex'
import { unpackFor } from 'kits/session-native/luggage'
import { packUnsavedWork, settleUnsavedWork } from 'kits/session-native/unsavedWork'
import { createDesigner } from 'tenant/src/mailDesigner'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { MailDesign } from '~/_components/EmailEditor/mailDesigner'
import * as uploads from '~/_helpers/uploadFile'
import EmailTemplateEditorModalBody from '.'

configure({ reactStrictMode: true })

const page = window as { mailDesigner?: ReturnType<typeof createDesigner> }
afterAll(() => {
  delete page.mailDesigner
})
beforeEach(() => {
  page.mailDesigner = createDesigner()
})
afterEach(() => {
  vi.restoreAllMocks()
})

const designTemplate = {
  body: {
    rows: [
      {
        columns: [
          {
            contents: [
              { type: 'text', values: { text: 'Ahoy' } },
              { type: 'image', values: {} },
            ],
          },
        ],
      },
    ],
  },
}

function Opener(body: { designTemplate: MailDesign; onSave: (design: MailDesign) => void }) {
  const { openModal } = useModalContext()
  const edit = () => openModal('', { noPadding: true, fullScreen: true }, body, EmailTemplateEditorModalBody)
  return (
    <button type="button" onClick={edit}>
      Open
    </button>
  )
}
function open() {
  const onSave = vi.fn()
  renderWithTenant(<Opener designTemplate={designTemplate} onSave={onSave} />)
  fireEvent.click(screen.getByText('Open'))
  return onSave
}
const findText = () => screen.findByLabelText<HTMLTextAreaElement>('Text')
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }))
const isOpen = () => !!screen.queryByRole('dialog', { name: 'Edit template' })

test('only a changed design is handed over, once', async () => {
  const onSave = open()
  await userEvent.type(await findText(), '!{Backspace}')
  await userEvent.dblClick(screen.getByRole('button', { name: 'Done' }))
  await waitFor(() => expect(isOpen()).toBe(false))
  expect(onSave).not.toHaveBeenCalled()

  await press('Open')
  await userEvent.type(await findText(), '!')
  await userEvent.dblClick(screen.getByRole('button', { name: 'Done' }))
  await waitFor(() => expect(isOpen()).toBe(false))
  expect(onSave).toHaveBeenCalledOnce()
  expect(JSON.stringify(onSave.mock.lastCall)).toContain('Ahoy!')
  expect(JSON.stringify(designTemplate)).not.toContain('!')
})

test('the form around gets the design when the session ends, and takes it along', async () => {
  unpackFor(1, () => '/')
  const onSave = open()
  await userEvent.type(await findText(), '!')
  expect(packUnsavedWork()).toBe(false)
  await settleUnsavedWork()
  expect(JSON.stringify(onSave.mock.lastCall)).toContain('Ahoy!')
  expect(packUnsavedWork()).toBe(true)
})

test('Escape asks about what was changed, "cancel" doesn’t', async () => {
  const onSave = open()
  await userEvent.type(await findText(), '!')
  await userEvent.keyboard('{Escape}')
  await screen.findByText(/unsaved/)
  await userEvent.keyboard('{Escape}')
  expect(await findText()).toHaveProperty('value', 'Ahoy!')
  await press('Cancel')
  expect(isOpen()).toBe(false)

  await press('Open')
  await userEvent.type(await findText(), '!{Backspace}')
  await act(() => new Promise((done) => setTimeout(done, 50)))
  await userEvent.keyboard('{Escape}')
  expect(isOpen()).toBe(false)
  expect(onSave).not.toHaveBeenCalled()
})

test('"Done" waits for pictures, and keeps the dialog when one can’t be stored', async () => {
  type Upload = Parameters<typeof uploads.uploadFile>[0] & { end: (answer: object) => void }
  const sent: Upload[] = []
  vi.spyOn(uploads, 'uploadFile').mockImplementation((upload) => new Promise((end) => sent.push({ ...upload, end })))
  const pick = async () =>
    userEvent.upload(await screen.findByLabelText(/^Picture/), new File(['x'], 'a.png', { type: 'image/png' }))

  const onSave = open()
  await pick()
  await press('Done')
  await act(async () => sent[0]!.end({ statusText: 'Too many fish' }))
  await screen.findByText(/Too many fish/)
  expect(isOpen()).toBe(true)

  await pick()
  await press('Done')
  await press('Cancel')
  await act(async () => sent[1]!.end({ attachment: { url: '/dropped.png' } }))
  expect(isOpen()).toBe(false)

  await press('Open')
  await pick()
  await press('Done')
  expect(isOpen()).toBe(true)
  await act(async () => sent[2]!.end({ attachment: { url: '/stored.png' } }))
  await waitFor(() => expect(isOpen()).toBe(false))
  expect(onSave).toHaveBeenCalledOnce()
  expect(JSON.stringify(onSave.mock.lastCall)).toContain('/stored.png')
})

test('a designer that doesn’t come can be asked for again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  delete page.mailDesigner
  open()
  const script = () => waitFor(() => document.querySelector('script[src*="mail-designer"]')!)
  for (const event of ['error', 'load']) {
    fireEvent(await script(), new Event(event))
    await screen.findByText('The designer could not be loaded.')
    await press('Done') // there is nothing to hand over
    await press('Try again')
  }
  page.mailDesigner = createDesigner()
  fireEvent(await script(), new Event('load'))
  expect(await findText()).toHaveProperty('value', 'Ahoy')
  expect(screen.queryByText('The designer could not be loaded.')).toBeNull()
  ;(await script()).remove()
})
