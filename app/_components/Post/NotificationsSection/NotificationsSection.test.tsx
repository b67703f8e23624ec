/*
 * Draws the notification controls in a real post provider and compares what a member sees with the
 * `notifyPolicy` that the post would be published with. `open` picks the member and the mode,
 * which decide the controls: radios for an owner, a checkbox for others, a switch or none in an
 * edit. `Body` hands the post's store out through `post`, so the tests can change room and mode
 * from outside.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { settingsOf } from 'tenant/src/data/rooms'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import { ActionTypes } from '~/_components/Post/PostContext/reducer'
import type { ModeTypes, SavedPost } from '~/_components/Post/PostContext/types'
import { NotificationsSection } from './NotificationsSection'
import { withNotificationsSectionContextProvider } from './NotificationsSectionContext'

/**
 * Set anew whenever `Body` is drawn, so it is usable only after `open`.
 */
let post: ReturnType<typeof usePostContextStore>
const Body = withNotificationsSectionContextProvider(({ roomId }: { roomId: number }) => {
  post = usePostContextStore()
  return <NotificationsSection roomId={roomId} />
})

/** The first member owns the tenant's first room, in which others write too. */
const open = (mode: ModeTypes, { userId = 1, savedPost }: { userId?: number; savedPost?: SavedPost } = {}) =>
  renderWithTenant(
    <PostContextProvider mode={mode} savedPost={savedPost} preFilledPost={savedPost ? undefined : { room: { id: 1 } }}>
      <Body roomId={1} />
    </PostContextProvider>,
    { userId },
  )
const radio = (name: RegExp) => screen.findByRole<HTMLInputElement>('radio', { name })

test('an owner may tell all members, but not in a room whose posts go to its owners', async () => {
  const { tenant } = open('add')
  expect((await radio(/those who follow/)).checked).toBe(true)
  fireEvent.click(await radio(/all members/))
  const { memberIds } = tenant.data.rooms[0]!
  expect(await screen.findByText(new RegExp(`may notify all ${memberIds.length} members`))).toBeTruthy()
  expect(post.get().notifyPolicy).toBe('allMembers')

  const requests = tenant.data.rooms.find((room) => settingsOf(room).requestRoom)!
  // Three owners are set before the post moves to this room, as the text is expected to count
  // them.
  requests.ownerIds = [1, 2, 3]
  act(() => post.get().dispatch({ type: ActionTypes.setRoomId, roomId: requests.id }))
  // `allMembers` must not be carried along into the new room. The policy is polled because it may
  // follow the move only after a further drawing.
  await expect.poll(() => post.get().notifyPolicy).toBe('standard')
  expect(screen.getByRole<HTMLInputElement>('switch').checked).toBe(false)
  expect(await screen.findByText(/3 owners/)).toBeTruthy()
})

test('other members may tell nobody, and see what they chose when the controls come back', async () => {
  open('add', { userId: 5 })
  const box = () => screen.findByRole<HTMLInputElement>('checkbox')
  fireEvent.click(await box())
  expect([post.get().notifyPolicy, (await box()).checked]).toEqual(['silent', true])
  // Viewing takes the checkbox off the page. The tick seen after the return must therefore come
  // from a choice that outlasts the element.
  act(() => post.get().setMode('view'))
  expect(screen.queryByRole('checkbox')).toBeNull()
  act(() => post.get().setMode('add'))
  expect((await box()).checked).toBe(true)
  fireEvent.click(await box())
  expect(post.get().notifyPolicy).toBe('standard')
})

test.each([
  ['event', true],
  ['discussion', false],
])('an edit of the type %s can be told of: %s', async (type, isTold) => {
  // Only the type differs between the two cases: an event gets the switch and the text on who is
  // told, a discussion just the note that changes notify nobody.
  const savedPost = { id: 1, room: { id: 1, name: 'Quay' }, form: { id: 1, type } } as SavedPost
  open('edit', { savedPost })
  expect(await screen.findByText(isTold ? /^Harbour news is public/ : /changes won't notify/)).toBeTruthy()
  // `queryAllByRole` returns an empty list where `getByRole` would throw, so that no switch can be
  // expected too.
  expect(screen.queryAllByRole('switch')).toHaveLength(isTold ? 1 : 0)
})
