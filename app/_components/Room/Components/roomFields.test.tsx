/*
 * Tests the fields of the room form by drawing them over a real useRoomForm and reading the result
 * with form.collect(). The draw helper wraps the fields in HeldBack, so that a field can stop a
 * save, and answers requests through a test tenant that records them in sent. Passing a roomId
 * makes the room a stored one; without it, the room is still to be made.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { HeldBack } from 'kits/react-tools/HeldBack'
import type { ComponentProps, ComponentType } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { renderWithTenant } from 'tests/renderWithTenant'
import { showPictures } from 'tests/showPictures'
import { expect, test } from 'vitest'
import { emptyRoomForm, type RoomFormState } from '../Form/RoomFormState'
import { useRoomForm } from '../Form/useRoomForm'
import { getSearchFormEntity } from '../RoomHelper/getSearchFormEntity'
import { AutoArchive, Folder } from '.'
import { ResetRoomBanner, ResetRoomIcon } from './Details/ResetRoomPicture'
import { SelectBannerImage } from './Details/SelectPicture'
import { WhoCanSeeThisRoom } from './Details/WhoCanSeeThisRoom'

const [discussion, task] = [
  getSearchFormEntity({ id: 4, name: 'Discussion', type: 'discussion' }),
  getSearchFormEntity({ id: 5, name: 'Task', type: 'task' }),
]
type Context = ComponentProps<typeof Folder>['context']

/** Draws fields over a form of these values. */
function draw(Fields: ComponentType<{ context: Context }>, values: Partial<RoomFormState>, roomId?: number) {
  const tenant = createTenant()
  // Set on each render of Room. The tests keep the object that draw returns, so they count on its
  // methods reading the current state.
  let form!: ReturnType<typeof useRoomForm<RoomFormState>>['form']
  function Room() {
    // This save always succeeds, so a false from form.save() comes from a field that held it back.
    const room = useRoomForm({ empty: { ...emptyRoomForm, ...values }, read: undefined, save: async () => true })
    form = room.form
    return (
      <HeldBack value={form.heldBack}>
        <Fields context={{ ...room, roomId, formOptions: [discussion, task] }} />
      </HeldBack>
    )
  }
  const { sent } = renderWithTenant(<Room />, { tenant })
  return { user: userEvent.setup(), tenant, sent, form }
}
const press = async (user: ReturnType<typeof userEvent.setup>, name: string) =>
  user.click(await screen.findByRole('button', { name }))

test('who can see the room follows the form, also when a copied room comes later', async () => {
  const { user, form } = draw(WhoCanSeeThisRoom, { visibility: 'private' })
  // Changes the form from outside the field, as a copied room would; the toggles have to follow.
  act(() => form.change(() => ({ visibility: 'public' })))
  screen.getByRole('tab', { name: 'Public', selected: true })
  await user.click(screen.getByRole('tab', { name: 'Private' }))
  expect(form.collect().visibility).toBe('private')
})

test('only a picture that the browser can show gets into the form', async () => {
  showPictures()
  const { form } = draw(SelectBannerImage, {})
  // Without this, user.upload would itself leave out files that the input's accept attribute rules
  // out, and the PDF would never reach the code under test.
  const user = userEvent.setup({ applyAccept: false })
  const pick = (file: File) => {
    const zone = screen.getByRole('button', { name: 'Choose banner' }).parentElement!
    return user.upload(zone.querySelector('input')!, file)
  }
  // The first file has an image type but other content than the good picture; the second has the
  // good content but no image type.
  for (const file of [new File(['torn'], 'a.png', { type: 'image/png' }), new File(['drawn'], 'a.pdf')]) {
    await pick(file)
    await user.click(await screen.findByRole('button', { name: /close/i }))
    expect(form.collect()).toMatchObject({ banner: '', bannerFile: null })
  }
  const picture = new File(['drawn'], 'a.png', { type: 'image/png' })
  await pick(picture)
  await waitFor(() => expect(form.collect().bannerFile).toBe(picture))
  // The file's five letters come out as data:image/png;base64,ZHJhd24=.
  expect(form.collect().banner).toBe(`data:image/png;base64,${btoa('drawn')}`)
})

const reset = [
  ['Reset icon', ResetRoomIcon, 'ResetRoomIcon', { icon: 'own.png' }],
  ['Remove banner', ResetRoomBanner, 'ResetRoomBanner', { banner: 'own.png' }],
] as const

test.each(reset)(
  '"%s" changes a stored room first, and the form only after that',
  async (button, Reset, operation, values) => {
    const { user, tenant, sent, form } = draw(Reset, values, 1)
    // Fails the first request only, so the second press of Confirm goes through.
    tenant.reply(operation, { error: 'Not today', times: 1 })
    await press(user, button)
    await press(user, 'Confirm')
    await screen.findByText('Not today')
    // After the failure the form still has the picture, and the dialog is still open for another
    // try.
    expect(form.collect()).toMatchObject(values)
    await press(user, 'Confirm')
    await waitFor(() => expect(form.collect()).not.toMatchObject(values))
    expect(sent).toContainEqual({ [operation]: { roomId: 1 } })
  },
)

test.each(reset)(
  '"%s" asks no server about a room that is still to be made',
  async (button, Reset, operation, values) => {
    const { user, sent, form } = draw(Reset, values)
    await press(user, button)
    await press(user, 'Confirm')
    await waitFor(() => expect(form.collect()).not.toMatchObject(values))
    expect(sent.some((each) => operation in each)).toBe(false)
  },
)

test('only whole days from 1 get into the rule of auto-archiving, and nothing else is saved silently', async () => {
  const { user, form } = draw(AutoArchive, { options: {} })
  const rule = () => form.collect().options.autoArchive
  await user.click(screen.getByRole('checkbox'))
  const days = screen.getByRole('spinbutton')
  // Zero and -3 are below 1, 1.5 isn't whole, and an empty text counts as 0.
  for (const text of ['0', '-3', '1.5', '']) {
    fireEvent.change(days, { target: { value: text } })
    screen.getByText(/whole days/)
    // None of these texts reaches the rule, which keeps the default of 60 from the moment it was
    // switched on.
    expect(rule(), text).toMatchObject({ isActive: true, daysAfter: 60 })
    expect(await act(() => form.save()), text).toBe(false)
    expect(form.get().failure).toMatchObject({ message: expect.stringMatching(/whole days/) })
  }
  // The field is empty after the last round. Typing passes on 1 first and then 14, both valid.
  await user.type(days, '14')
  expect(form.collect().options.autoArchive).toEqual({ isActive: true, daysAfter: 14 })
  expect(screen.queryByText(/whole days/)).toBeNull()

  // An emptied field leaves the rule at 14, and switching off keeps those days rather than going
  // back to 60.
  await user.clear(days)
  await user.click(screen.getByRole('checkbox'))
  expect(form.collect().options.autoArchive).toEqual({ isActive: false, daysAfter: 14 })
})

/**
 * The number marks a folder that the server has, the text one that it doesn't know yet.
 */
const folders = [
  { id: 1, name: 'General', form: discussion },
  { id: 'new', name: 'Tours', form: discussion },
]
const Folders = ({ context }: { context: Context }) =>
  context.state.folders.map((folder) => (
    <Folder key={folder.id} folder={folder} preventScroll={folder.id !== 'added'} context={context} />
  ))

test('a folder that was added has the focus, and its name is there when somebody saves while typing', async () => {
  const { user, form } = draw(Folders, { folders })
  // Folders that were there from the start don't take the focus.
  expect(document.activeElement).toBe(document.body)
  // The copy is called General too. Its name is selected when it appears, so typing replaces it
  // instead of making GeneralCrew.
  act(() => form.change(({ folders }) => ({ folders: [...folders, { ...folders[0]!, id: 'added' }] })))
  await user.keyboard('Crew')
  // Nothing waits between typing and collecting, so a name still held by the debounce has to
  // count.
  expect(form.collect().folders.map(({ name }) => name)).toEqual(['General', 'Tours', 'Crew'])
})

test('a new folder goes at once, a stored one when the server has deleted it, and the last one stays', async () => {
  const third = { id: 2, name: 'Timetables', form: task }
  const { user, tenant, sent, form } = draw(Folders, { folders: [...folders, third] }, 1)
  const remove = (place: number) => user.click(screen.getAllByRole('button', { name: 'Remove' })[place]!)
  const ids = () => form.collect().folders.map(({ id }) => id)
  // Place 1 is Tours, whose id is a text: it goes without a dialog.
  await remove(1)
  expect(ids()).toEqual([1, 2])

  tenant.reply('DeleteFolder', { error: 'Still in use', times: 1 })
  // Place 1 is now Timetables with id 2, so this removal has to be confirmed.
  await remove(1)
  await press(user, 'Confirm')
  await screen.findByText('Still in use')
  expect(ids()).toEqual([1, 2])
  // The second try fails for lack of a connection. After connect() nobody presses Confirm again,
  // so the deletion has to go through by itself.
  const connect = cutLine(tenant, 'DeleteFolder')
  await press(user, 'Confirm')
  await screen.findByText(/can’t be reached/)
  connect()
  await screen.findByText('The folder has been deleted.')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(ids()).toEqual([1])
  expect(sent).toContainEqual({ DeleteFolder: { input: { roomId: 1, folderId: 2 } } })
  // With one folder left, the button to remove it isn't drawn.
  expect(screen.queryByRole('button', { name: 'Remove' })).toBeNull()
})
