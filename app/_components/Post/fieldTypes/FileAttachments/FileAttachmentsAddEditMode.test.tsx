/*
 * Drives the editing list of attachments as a member does, with uploads answered by a mock, and
 * checks what is shown against what is reported to the owner. The list isn't controlled
 * automatically: reports are only recorded, and a test decides when the owner hands a list back
 * and which one. That makes late answers and lists from elsewhere testable. The last test mounts
 * the element itself, because there the mode of the provider around it has to change.
 */
import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import * as native from 'kits/session-native/NativeContext/NativeContext'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeEach, expect, test, vi } from 'vitest'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import * as uploads from '~/_helpers/uploadFile'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { FileAttachmentsAddEditMode, type FileAttachmentsAddEditModeProps } from './FileAttachmentsAddEditMode'
import { type FileItem, translateFileIntoFileItem } from './FileItem'

const stored = (id: number, name: string) => ({ id, name, type: 'file' }) as Attachment
let uploaded: string[] = []
beforeEach(() => {
  uploaded = []
  // `push` returns the new length, so uploads get the ids 101, 102 and so on, apart from those of
  // the files that a list starts with.
  vi.spyOn(uploads, 'uploadFile').mockImplementation(async ({ file }) => ({
    attachment: stored(100 + uploaded.push(`${file.name}`), `${file.name}`),
  }))
})

function open(names: string[], props: Partial<FileAttachmentsAddEditModeProps> = {}) {
  const reports: string[][] = []
  let last: FileItem[] = []
  // Nothing is drawn again here; the element has to show its changes before the owner answers.
  const handleChange = (items: FileItem[]) => {
    last = items
    reports.push(items.map(({ name, note }) => (note ? `${name}: ${note}` : name!)))
  }
  const list = (fileItems: FileItem[]) => (
    <InFlightAttachmentsContextProvider mode="add">
      <FileAttachmentsAddEditMode fileItems={fileItems} onChange={handleChange} {...props} />
    </InFlightAttachmentsContextProvider>
  )
  const start = translateFileIntoFileItem(names.map((name, id) => stored(id + 1, name)))
  const { container, rerender } = renderWithTenant(list(start))
  const user = userEvent.setup({ applyAccept: false }) // drops may hold any file
  const press = async (name: string, action: string) => {
    // The options belong to the card around the drag handle, so the search is narrowed to it;
    // other cards have buttons of the same names.
    const card = within(screen.getByText(name).closest<HTMLElement>('[data-drag-handle]')!.parentElement!)
    await user.click(card.getByRole('button', { name: 'Options' }))
    // `hidden` also finds a button that the accessibility tree leaves out.
    await user.click(card.getByRole('button', { name: action, hidden: true }))
  }
  return {
    user,
    reports,
    press,
    pick: (files: string[]) =>
      user.upload(
        container.querySelector<HTMLInputElement>('input[type=file]')!,
        files.map((name) => new File(['x'], name)),
      ),
    /** The owner hands back a list that it was given, perhaps late, or another one. */
    hand: (items: FileItem[]) => rerender(list([...items])),
    // A function, because `last` is assigned anew with each report; `reports` is one array that
    // grows, and can be handed out itself.
    last: () => last,
    // File names and the places of removed files, in the order in which they stand on the page.
    shown: () => screen.getAllByText(/\.pdf$|Bring it back/).map(({ textContent }) => textContent),
  }
}
const undo = 'Removed. Bring it back?'

test('a removed file keeps its place and leaves every report until it is brought back', async () => {
  const { user, press, reports, shown } = open(['a.pdf', 'b.pdf', 'c.pdf'])
  await press('b.pdf', 'Remove')
  expect(shown()).toEqual(['a.pdf', undo, 'c.pdf'])
  expect(screen.getByRole('button', { name: undo })).toBe(document.activeElement)
  // The file trades places with the removed one. The report names the same files as before, since
  // the removed one isn't in it.
  await press('c.pdf', 'Move up')
  expect(shown()).toEqual(['a.pdf', 'c.pdf', undo])
  await press('a.pdf', 'Remove')
  // The first of these buttons is now that of a.pdf, so the second brings back b.pdf, at the place
  // to which the move has taken it.
  await user.click(screen.getAllByRole('button', { name: undo })[1]!)
  expect(shown()).toEqual([undo, 'c.pdf', 'b.pdf'])
  expect(reports).toEqual([['a.pdf', 'c.pdf'], ['a.pdf', 'c.pdf'], ['c.pdf'], ['c.pdf', 'b.pdf']])
})

test('late answers of the owner take nothing back, another list keeps what can be brought back', async () => {
  const { user, press, pick, hand, last, reports, shown } = open(['a.pdf', 'b.pdf'])
  await press('a.pdf', 'Remove')
  // The list as reported right after the removal: b.pdf alone, without a caption.
  const early = last()
  const caption = screen.getByRole('textbox')
  await user.type(caption, 'Deck')
  hand(early)
  await user.type(caption, ' 4')
  await pick(['c.pdf'])
  // By now this list lacks the caption and c.pdf. Taking it over would lose both.
  hand(early)
  expect(reports.at(-1)).toEqual(['b.pdf: Deck 4', 'c.pdf'])
  expect(shown()).toEqual([undo, 'b.pdf', 'c.pdf'])

  // With z.pdf the list holds something that the element never reported, so it is taken over,
  // while a.pdf can still be brought back.
  hand([...last(), ...translateFileIntoFileItem([stored(9, 'z.pdf')])])
  expect(shown()).toEqual([undo, 'b.pdf', 'c.pdf', 'z.pdf'])
  expect(screen.getAllByRole('textbox')[0]).toHaveProperty('value', 'Deck 4')
})

test('a list for one file takes the first of a drop, and another one in its place', async () => {
  const { press, pick, reports, shown } = open([], { maxFiles: 1, fieldName: 'plan' })
  await pick(['a.pdf', 'b.pdf'])
  // The second file of the drop isn't even uploaded.
  expect(uploaded).toEqual(['a.pdf'])
  expect(screen.queryByRole('button', { name: /select/ })).toBeNull()
  await press('a.pdf', 'Remove')
  await pick(['c.pdf'])
  // The new file fills the only place, so the removed one can't be brought back any more.
  expect(shown()).toEqual(['c.pdf'])
  expect(reports.at(-1)).toEqual(['c.pdf'])
})

test('a file that doesn’t fit leaves the removed one there to be brought back', async () => {
  const { press, pick, shown } = open(['a.pdf'], { maxFiles: 1, fileType: 'image' })
  await press('a.pdf', 'Remove')
  await pick(['b.pdf'])
  // A refused file must not use up the place, or the member would lose a.pdf without getting
  // anything for it.
  expect(shown()).toEqual([undo])
  await pick(['c.png'])
  expect(uploaded).toEqual(['c.png'])
  expect(screen.queryByText(undo)).toBeNull()
})

test('in the phone shell a picture can be taken where only pictures fit', async () => {
  const picture = { name: 'deck.jpg', type: 'image/jpeg', fullPath: '/deck.jpg' }
  // Both follow the shape of a capture in the shell: a promise of a list, which is empty for the
  // video.
  const [photo, video] = [async () => [picture], async () => []]
  window.nativeShell = { capture: { photo, video } }
  const services = { capturePhoto: photo, captureVideo: video, updateNativeStatusBar() {} }
  vi.spyOn(native, 'useNativeContext').mockReturnValue(services)
  const { user, reports } = open([], { fileType: 'image' })
  await user.click(screen.getByRole('button', { name: /select/ }))
  await user.click(await screen.findByRole('button', { name: 'Take photo' }))
  // The picture takes the same way as a picked file, through the mocked upload into a report.
  await waitFor(() => expect(reports).toEqual([['deck.jpg']]))
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('an inline image is hidden, and taken out by its owner after a question', async () => {
  const onRemoveFile = vi.fn()
  const { user, hand, press, reports } = open([], { onRemoveFile })
  hand(translateFileIntoFileItem([{ ...stored(5, 'inline.pdf'), inline: true }]))
  expect(screen.queryByText('inline.pdf')).toBeNull()
  await user.click(screen.getByRole('checkbox', { name: 'Show inline attachments' }))
  await press('inline.pdf', 'Remove')
  // This button belongs to the question, which has to appear first.
  await user.click(await screen.findByRole('button', { name: 'Remove' }))
  expect(onRemoveFile).toHaveBeenCalledExactlyOnceWith(5)
  // The owner learns of it by the id alone and takes the image out itself, so no list is reported.
  expect(reports).toEqual([])
})

test('what arrives after an edit was given up is no part of the next one', async () => {
  // The promise runs its function at once, so `arrive` is the real one before anything is
  // uploaded.
  let arrive = () => {}
  const answer = new Promise((done) => {
    arrive = () => done({ attachment: stored(1, 'a.pdf') })
  })
  vi.spyOn(uploads, 'uploadFile').mockReturnValue(answer)
  const onChange = vi.fn()
  // The provider stays mounted through all modes and only the element comes and goes, so an upload
  // from the first edit could otherwise turn up in the second.
  const post = (mode: ModeTypes) => (
    <InFlightAttachmentsContextProvider mode={mode}>
      {mode === ModeTypes.edit && <FileAttachmentsAddEditMode onChange={onChange} />}
    </InFlightAttachmentsContextProvider>
  )
  const { container, rerender } = renderWithTenant(post(ModeTypes.edit))
  await userEvent.upload(container.querySelector<HTMLInputElement>('input[type=file]')!, new File(['x'], 'a.pdf'))
  rerender(post(ModeTypes.view))
  // The answer comes while nothing is being edited.
  await act(async () => arrive())
  rerender(post(ModeTypes.edit))
  expect(onChange).not.toHaveBeenCalled()
  expect(screen.queryByText('a.pdf')).toBeNull()
})
