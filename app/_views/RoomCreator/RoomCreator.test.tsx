/*
 * Takes the dialog for a new room through its steps, up to the room that ends up in the tenant.
 * `open` draws a page with an `Opener`, opens the dialog and returns helpers to press buttons in
 * it, to see whether it is still there and to list the rooms made. Unless a test brings its own
 * tenant, each call of `open` starts with a fresh one. The tests cover refused and failing
 * requests, copies, leaving the dialog and taking up packed work again.
 */
import { act, cleanup, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { leaveUnasked } from 'kits/router/LeaveGate'
import { unpackFor } from 'kits/session-native/luggage'
import { packUnsavedWork } from 'kits/session-native/unsavedWork'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { showPictures } from 'tests/showPictures'
import { beforeAll, expect, test, vi } from 'vitest'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'

// much code, which is fetched when first drawn
beforeAll(() => import('./RoomCreatorModalBody'), 60_000)

/**
 * All props become the body of the dialog, so a test decides by them at which step and with which
 * details it starts.
 */
function Opener(body: object) {
  const { openModal } = useModal()
  const open = () => openModal(ModalTypes.roomCreator, { noPadding: true, permanent: true }, body)
  return (
    <button type="button" onClick={open}>
      Open
    </button>
  )
}

async function open(body = {}, tenant = createTenant()) {
  const page = renderWithTenant(<Opener {...body} />, { tenant })
  const user = userEvent.setup()
  await user.click(screen.getByText('Open'))
  const dialog = await screen.findByRole('dialog', { name: 'Create a room' })
  const press = async (name: string) => user.click(await within(dialog).findByRole('button', { name }))
  const isOpen = () => document.contains(dialog)
  // A fresh tenant tells how many rooms there are from the start; what lies beyond that number was
  // made by the test. This relies on new rooms being added at the end.
  const made = () => tenant.data.rooms.slice(createTenant().data.rooms.length)
  return { ...page, user, dialog, press, isOpen, made }
}

test('a refused room stays as it was entered; once it is there, a picture that fails is only told', async () => {
  showPictures()
  // The spy lets calls through until one is told to fail, and records what was sent.
  const upload = vi.spyOn(globalThis, 'fetch')
  const { tenant, sent, history, user, dialog, press, isOpen, made } = await open({ fromCategory: 'ashoreSection' })
  const card = await within(dialog).findByRole('radio', { name: 'Group Tasks' })
  // No way on until a card is chosen; the same holds further down until the room has a name.
  expect(within(dialog).queryByRole('button', { name: 'Continue' })).toBeNull()
  await user.click(card)
  await press('Continue')

  const name = await within(dialog).findByRole('textbox', { name: /Room name/ })
  expect(within(dialog).queryByRole('button', { name: 'Continue' })).toBeNull()
  const banner = new File(['drawn'], 'pier.png', { type: 'image/png' })
  // The file input is reached through the parent of its visible button.
  const zone = within(dialog).getByRole('button', { name: 'Choose banner' }).parentElement!
  await user.upload(zone.querySelector('input')!, banner)
  await user.type(name, 'Pier')
  for (const step of ['Continue', 'Add a folder', 'Continue', 'Continue']) await press(step)

  // Refuses the first attempt only, so the second save below gets the tenant's ordinary answer.
  tenant.reply('CreateRoom', { error: 'The sea is rough', times: 1 })
  await press('Save')
  await screen.findByText('The sea is rough')
  expect([isOpen(), made()]).toEqual([true, []])

  // The room goes to the tenant and the picture through `fetch`, so this failure hits the upload
  // alone. The room is there by then, and the dialog closes all the same.
  upload.mockRejectedValueOnce(new Error('413'))
  const save = await within(dialog).findByRole('button', { name: 'Save' })
  // A click on a disabled button would do nothing, so wait until the refused attempt has released
  // it.
  await waitFor(() => expect(save).toHaveProperty('disabled', false))
  // Two quick clicks must still make a single room, which the empty `others` proves.
  await user.dblClick(save)
  await screen.findByText('The file could not be uploaded.')
  await waitFor(() => expect(isOpen()).toBe(false))
  const [room, ...others] = made()
  expect(others).toEqual([])
  expect(history.location.pathname).toBe(`/rooms/${room!.id}`)
  // The test added one folder by hand; the other two were there without its doing.
  expect(room).toMatchObject({ name: 'Pier', folders: [{ name: 'Tasks' }, { name: 'Meetings' }, { name: 'Tasks' }] })
  expect((upload.mock.lastCall![1]!.body as FormData).get('loop_bg_file')).toEqual(banner)
  // Saving was tried twice, and the latest input is the one that counts.
  const input = sent.flatMap((operation) => operation.CreateRoom ?? []).at(-1)
  expect(input).toMatchObject({
    input: { createdFromCategory: 'ashoreSection', selectedTemplate: { name: 'Group Tasks' } },
  })
})

test('a copy starts with its details, and takes the designed icon along', async () => {
  const svgIcon = { name: 'faAnchor', type: 'solid' as const }
  const roomData = { name: 'Pier', iconUrl: '/pier.png', svgIcon, folders: null }
  // Steps count from 0, the choice of a card. Starting at 1, the details, three times `Continue`
  // leads past the folders at 2 to step 4, where `Save` is.
  const { press, made, dialog } = await open({ roomData, isCopy: true, currentStep: 1 })
  await within(dialog).findByDisplayValue('Pier [Clone]')
  for (const step of ['Continue', 'Continue', 'Continue', 'Save']) await press(step)
  await waitFor(() => expect(made()).toMatchObject([{ name: 'Pier [Clone]', svgIcon }]))
})

test('folders can be added once the forms that could not be read have come', async () => {
  const tenant = createTenant()
  // Only the first request for the forms fails, so `Try again` succeeds.
  tenant.reply('GetForms', { error: 'No forms today', times: 1 })
  const { press, dialog } = await open(
    { roomData: { name: 'Pier', folders: null }, isCopy: true, currentStep: 2 },
    tenant,
  )
  await within(dialog).findByText('No forms today')
  await press('Try again')
  await waitFor(() => expect(within(dialog).queryByText('No forms today')).toBeNull())
  await press('Add a folder')
  await within(dialog).findByRole('combobox', { name: 'Form' })
})

test('who goes elsewhere leaves the dialog, but not what was entered without a question', async () => {
  const { history, isOpen, unmount } = await open()
  // Nothing has been entered yet, so the dialog gives way without a question.
  act(() => history.push('/home'))
  expect(isOpen()).toBe(false)
  unmount()

  const again = await open()
  await again.user.click(await within(again.dialog).findByRole('radio', { name: 'Ship' }))
  // The chosen card already counts as entered: the move is held back, and the address stays at
  // `/`.
  act(() => again.history.push('/home'))
  expect([again.isOpen(), again.history.location.pathname]).toEqual([true, '/'])
  // The page beneath moves on, but the dialog stays: the address that the member last asked for
  // was `/home`, and arriving at `/posts` isn't that.
  act(() => leaveUnasked(() => again.history.push('/posts'))) // as a screen does whose post is gone
  expect([again.isOpen(), again.history.location.pathname]).toEqual([true, '/posts'])
  await again.press('Cancel')
  expect(again.isOpen()).toBe(false)
})

test('a room that is being made when the session ends is there once another one is begun, with its owner once', async () => {
  unpackFor(1, () => '/')
  const before = await open()
  await before.user.click(await within(before.dialog).findByRole('radio', { name: 'Group Tasks' }))
  await before.press('Continue')
  await before.user.type(await within(before.dialog).findByRole('textbox', { name: /Room name/ }), 'Pier')
  // True means that there was something to pack, here the chosen card and the name.
  expect(packUnsavedWork()).toBe(true)
  // Removes the first page. The next `open` has a new tenant and an empty body, so the name can
  // only come from what was packed.
  cleanup()

  const { dialog, press, made } = await open()
  // Can be pressed without choosing a card first, so that choice has come back as well.
  await press('Continue')
  expect((await within(dialog).findByRole<HTMLInputElement>('textbox', { name: /Room name/ })).value).toBe('Pier')
  for (const step of ['Continue', 'Continue', 'Continue', 'Save']) await press(step)
  // The owner must not be entered a second time when the packed details are taken up again.
  await waitFor(() => expect(made()).toMatchObject([{ name: 'Pier', ownerIds: [1] }]))
})
