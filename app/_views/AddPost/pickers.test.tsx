/*
 * Checks who may post in a room, and how the pickers for folder and room fill in the post store.
 * The picker tests render one field around a real store, act through the keyboard or the address,
 * and then compare the store with what the field shows. Both matter, since a picker may write a
 * value by itself without any choice by the member.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { createPostStore } from 'tests/createPostStore'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { canPostIn } from '~/_components/Post/canPostIn'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import type { PostState, SavedPost } from '~/_components/Post/PostContext/types'
import { FolderAutoComplete } from './FolderAutoComplete'
import { RoomAutoComplete } from './RoomAutoComplete'

const wiki = { typeSpecificProps: { settings: [{ key: 'commenting' }, { key: 'wiki' }] } }
// The member who asks has the id 1, so `admins` with the id 1 makes them an owner and with the id
// 2 somebody else's guest.
test.each([
  ['whoever owns it', { admins: [{ id: 1 }] }, true],
  ['others', { admins: [{ id: 2 }], isMember: true }, false],
  ['all members, by a setting', { isMember: true, ...wiki }, true],
  ['nobody from outside, whatever it says', { isMember: false, ...wiki }, false],
  ['nobody, since it is a conversation', { type: 'chat', admins: [{ id: 1 }] }, false],
])('in a room may post %s', (_, room, expected) => expect(canPostIn(room as never, 1)).toBe(expected))

const saved = (roomId: number, folderId: number, formId: number) =>
  ({ id: 9, draft: true, room: { id: roomId }, folder: { id: folderId }, form: { id: formId } }) as SavedPost

/**
 * `shown` decides what the test waits for: left out, the picker settles the folder itself and
 * shows no field; an empty string means a field without a choice; a name means a field with that
 * folder in it.
 */
interface Case {
  name: string
  state: Partial<PostState>
  saved?: SavedPost
  filterEventRooms?: boolean
  expected: { folderId: number | null; formId: number | null }
  /** In place of an empty field. */
  shown?: string
}
test.each<Case>([
  { name: 'the only one of the room', state: { roomId: 9 }, expected: { folderId: 28, formId: 4 } },
  {
    name: 'the only one for events',
    state: { roomId: 4 },
    filterEventRooms: true,
    expected: { folderId: 15, formId: 9 },
  },
  { name: 'none of several', state: { roomId: 4 }, expected: { folderId: null, formId: null }, shown: '' },
  {
    name: 'the one that the member has chosen, with its form',
    state: { roomId: 4, folderId: 17 },
    expected: { folderId: 17, formId: 6 },
    shown: 'IT help',
  },
  {
    name: 'that of the draft',
    state: { roomId: 4, postId: 9 },
    saved: saved(4, 3, 4),
    expected: { folderId: 3, formId: 4 },
    shown: 'Clubs',
  },
  {
    name: 'none of the room that the draft has just left',
    state: { roomId: 4, postId: 9 },
    saved: saved(1, 1, 4),
    expected: { folderId: null, formId: null },
    shown: '',
  },
])('the folder of a post is $name', async ({ state, saved = null, filterEventRooms, expected, shown }) => {
  const { post } = createPostStore({ saved })
  // The case's values go over the initial state. In the last case this puts room 4 beside a draft
  // saved in room 1, so the draft's folder 1 must not be taken over.
  post.set({ state: { ...post.get().state, ...state } })
  renderWithTenant(
    <PostContext value={post}>
      <FolderAutoComplete label="Folder" filterEventRooms={filterEventRooms} />
    </PostContext>,
  )
  // Without a field there is nothing on the page to wait for, so the store is polled until the
  // folder is there.
  if (shown === undefined) await waitFor(() => expect(post.get().state.folderId).toBe(expected.folderId))
  else await screen.findByRole('combobox', { name: /^Folder/ })
  if (shown) expect(screen.getByText(shown)).toBeTruthy()
  expect(post.get().state).toMatchObject(expected)
  expect(!!screen.queryByRole('combobox')).toBe(shown !== undefined)
})

test('a draft is offered the folders of its own form, and stays in its own while none is chosen', async () => {
  const { post } = createPostStore({ saved: saved(4, 3, 4) })
  renderWithTenant(
    <PostContext value={post}>
      <FolderAutoComplete label="Folder" />
    </PostContext>,
  )
  const field = await screen.findByRole('combobox', { name: /same form/ })
  fireEvent.focus(field)
  // Clears the text only. The draft's folder has to survive this, as the blur below proves:
  // "Clubs" returns and the store still holds 3.
  fireEvent.keyDown(field, { key: 'Backspace' })
  expect(screen.queryByText('Clubs')).toBeNull()
  fireEvent.keyDown(field, { key: 'ArrowDown' })
  expect(screen.getAllByRole('option').map(({ textContent }) => textContent)).toEqual([
    'Noticeboard',
    'Clubs',
    'Choir',
    'Football',
  ])
  fireEvent.blur(field)
  expect(await screen.findByText('Clubs')).toBeTruthy()
  expect(post.get().state.folderId).toBe(3)
})

test('a new post goes to the room behind the drawer, until the member chooses', async () => {
  const { post } = createPostStore()
  const { history } = renderWithTenant(
    <PostContext value={post}>
      <RoomAutoComplete />
    </PostContext>,
  )
  history.push('/rooms/12') // only its owners post there
  const field = await screen.findByRole('combobox', { name: 'Room' })
  // The address of a post within a room counts as that room, here 4.
  history.push('/rooms/4/posts/3')
  expect(await screen.findByText('Crew lounge')).toBeTruthy()
  expect(post.get().state.roomId).toBe(4)
  fireEvent.focus(field)
  // Clearing the field is a choice too, so from here on the address must no longer fill it in.
  fireEvent.keyDown(field, { key: 'Backspace' })
  history.push('/rooms/5')
  // The expected result is that nothing happens, which can't be awaited. The pause gives an
  // unwanted update the time to show.
  await new Promise((done) => setTimeout(done, 50))
  expect(post.get().state.roomId).toBeNull()
})

test.each([
  ['/posts/3', true],
  ['/rooms/4', false],
])('at %s a new post asks for its room at once: %s', async (start, isAsked) => {
  const { post } = createPostStore()
  renderWithTenant(
    <PostContext value={post}>
      <RoomAutoComplete />
    </PostContext>,
    { start },
  )
  const field = await screen.findByRole('combobox', { name: 'Room' })
  if (isAsked) await screen.findByRole('option', { name: 'Crew lounge' })
  else await screen.findByText('Crew lounge')
  // ariaExpanded is a string, hence the template. Without a room in the address the list is open
  // and the field has the focus; with one, neither is so.
  expect([field.ariaExpanded, document.activeElement === field]).toEqual([`${isAsked}`, isAsked])
})
