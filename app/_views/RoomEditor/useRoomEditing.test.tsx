/*
 * Drives the editing of a room against a simulated tenant, in two ways. The first two tests call
 * the hook directly, through a component that draws nothing and hands out what the hook returns;
 * they cover saves that fail halfway and reads that overlap. The last one goes through the whole
 * settings view with its floating bar, to check which names a new folder needs before it can be
 * saved.
 */
import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { FloatingActionIndicator, FloatingActionIndicatorContextProvider } from '~/_components/FloatingActionIndicator'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { getSearchFormEntity } from '~/_components/Room/RoomHelper/getSearchFormEntity'
import { type RoomDetails, useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { routes } from '~/navigation/routes'
import { EditSettingsView } from './EditSettingsView'
import { useRoomEditing } from './useRoomEditing'

const form = getSearchFormEntity({ id: 1, type: 'discussion' })

interface EditingProps {
  onDraw: (editing: ReturnType<typeof useRoomEditing>) => void
  onSaved: () => void
}
function Editing({ room, onDraw, onSaved }: EditingProps & { room: RoomDetails }) {
  // Runs at each render, so the variable in the test holds the newest result; a save taken from an
  // older render could work with outdated state.
  onDraw(useRoomEditing(room, onSaved))
  return null
}
function Open({ roomId, ...props }: EditingProps & { roomId: number }) {
  const { data } = useRoom({ roomId })
  // Nothing is drawn until the room has an id, so the hook starts with loaded details.
  return data.id && <Editing room={data as RoomDetails} {...props} />
}

// Three saves in a row: the first fails at the fields, the second at the banner, the third gets
// through.
test('a save goes on where it stopped, and undoes nothing that others have changed since', async () => {
  const tenant = createTenant()
  const room = tenant.data.rooms[0]!
  const onSaved = vi.fn()
  const upload = vi.spyOn(globalThis, 'fetch')
  let editing!: ReturnType<typeof useRoomEditing>
  renderWithTenant(<Open roomId={room.id} onDraw={(state) => (editing = state)} onSaved={onSaved} />, { tenant })
  await expect.poll(() => editing).toBeTruthy()
  const file = new File(['pier'], 'pier.png', { type: 'image/png' })
  const folderNames = () => tenant.data.rooms[0]!.folders.map(({ name }) => name)
  act(() => {
    const { dispatch } = editing.context
    dispatch({ type: 'setName', name: 'Pier' })
    dispatch({ type: 'setBanner', banner: 'data:', bannerFile: file })
    dispatch({ type: 'updateFolders', update: (folders) => [{ id: 'new', name: 'Tides', form }, ...folders] })
  })

  // Refused just once, so the next save passes this step without further setup.
  tenant.reply('EditRoom', { error: 'The sea is rough', times: 1 })
  await act(() => editing.save())
  await screen.findByText('The sea is rough')
  expect(editing.context.state).toMatchObject({ name: 'Pier', bannerFile: file })
  // The fields were refused as a whole, so the new folder didn't reach the server either.
  expect(folderNames()).not.toContain('Tides')

  // Now the name and the folder are stored, and the upload that follows them fails.
  upload.mockRejectedValueOnce(new Error('sunk'))
  await act(() => editing.save())
  await screen.findByText('The file could not be uploaded.')
  expect(onSaved).not.toHaveBeenCalled()
  expect(editing.context.state).toMatchObject({ name: 'Pier', bannerFile: file })
  // The banner file is what still waits, so the form must not pass for saved.
  expect(editing.form.isUnsaved()).toBe(true)

  // Somebody else renames a stored folder between two attempts; sending the names from the start
  // of the edit would undo that.
  tenant.data.rooms[0]!.folders[0]!.name = 'Renamed elsewhere'
  upload.mockResolvedValueOnce(Response.json({ roomBanner: '/pier.png' }))
  await act(() => editing.save())
  expect(folderNames()[0]).toBe('Renamed elsewhere')
  expect(onSaved).toHaveBeenCalledOnce()
  // The second save had stored the folder already. The third would add it again if the form still
  // held it under the id 'new'.
  expect(folderNames().filter((name) => name === 'Tides')).toHaveLength(1)
  expect(editing.form.isUnsaved()).toBe(false)
})

test('a save asks for the room as it is now, though an earlier question is still open', async () => {
  const tenant = createTenant()
  const room = tenant.data.rooms[0]!
  let editing!: ReturnType<typeof useRoomEditing>
  renderWithTenant(<Open roomId={room.id} onDraw={(state) => (editing = state)} onSaved={() => {}} />, { tenant })
  await expect.poll(() => editing).toBeTruthy()
  // Holds back one answer only: the first question stays open, while a later one is answered at
  // once.
  const answer = tenant.hold('GetRoomWithoutMembers', { times: 1 })
  const begun = editing.form.begin()
  act(() => editing.context.dispatch({ type: 'setName', name: 'Pier' }))
  // If the save waited for the open question instead of asking its own, this would hang, since the
  // answer is released only further down.
  await act(() => editing.save())
  expect(tenant.data.rooms[0]!.name).toBe('Pier')
  answer()
  // Awaited so that the late answer is dealt with before the test ends.
  await act(() => begun)
})

test('a new folder can be saved once it has a name, which a press asks for', async () => {
  const { tenant } = renderWithTenant(
    <FloatingActionIndicatorContextProvider>
      <Switch>
        <Route path={routes.room}>
          <RoomPostListContextProvider>
            <EditSettingsView />
          </RoomPostListContextProvider>
        </Route>
      </Switch>
      <FloatingActionIndicator />
    </FloatingActionIndicatorContextProvider>,
    { start: '/rooms/1' },
  )
  const user = userEvent.setup()
  const press = async (name: string) => user.click(await screen.findByRole('button', { name }))
  const folderNames = () => tenant.data.rooms[0]!.folders.map(({ name }) => name)
  const before = folderNames()
  await press('Add a folder')
  await press('Add a folder')
  // Both names are still undefined rather than empty, which leaves the button on offer; the press
  // then marks the two fields.
  await press('Save')
  const missing = { name: /Folder name/, description: 'Folder name is required' }
  const [field, other] = await screen.findAllByRole('textbox', missing)
  await waitFor(() => expect(document.activeElement).toBe(field)) // the topmost, though it came last
  // Compared by placeholder to prove that the focused field is the upper one, and that nothing was
  // sent.
  expect([field, folderNames()]).toEqual([screen.getAllByPlaceholderText('Name the folder')[0], before])
  // Takes away the lower of the two new folders, so the upper field is the one that stays.
  await user.click(screen.getAllByRole('button', { name: 'Remove' })[1]!)
  expect(other!.isConnected).toBe(false)

  // Typing a letter and deleting it turns the name from undefined into an empty string, and that
  // withdraws the save button.
  await user.type(field!, 'L{Backspace}{Tab}')
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Save' })).toBeNull())
  await user.type(field!, 'Logs')
  await press('Save')
  // Of the two folders that were added, one was removed again, so the room gains exactly one.
  await waitFor(() => expect(folderNames()).toHaveLength(before.length + 1))
  expect(folderNames()).toContain('Logs')
})
