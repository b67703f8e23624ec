/*
 * Follows rooms through joining, leaving, deleting, creating and listing, with a simulated tenant
 * that can refuse, withhold or break its answers. Most tests change the tenant's data first,
 * render the hooks together with the queries that show the effect, and wait for the first answers
 * before they act. Afterwards they compare the newest render with what the server did, since the
 * room, both lists, the menu and the member's record have to agree. Replies set with `times: 1`
 * are used up by one call, so the next call of the same action reaches the tenant's usual
 * behaviour.
 */
import { act, screen } from '@testing-library/react'
import { forgetStay } from 'kits/session-native/stay'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useMenu } from '~/graphql/hooks/menu'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useIsGivenUp } from './giveUpRoom'
import { useCreateChatRoom } from './mutations/useCreateChatRoom'
import { useCreateRoom } from './mutations/useCreateRoom'
import { useDeleteRoom } from './mutations/useDeleteRoom'
import { useEditRoom } from './mutations/useEditRoom'
import { useJoinRoom } from './mutations/useJoinRoom'
import { useLeaveRoom } from './mutations/useLeaveRoom'
import { useAllRooms } from './query/useAllRooms'
import { useRoom } from './query/useRoom'
import { useRoomList } from './query/useRoomList'
import { useRooms } from './query/useRooms'

const appSync = { appSettings: { graphql_settings: { useAppSync: true } } }
const idsOf = (rooms: readonly { id: number }[]) => rooms.map(({ id }) => id)

/**
 * Brings together everything that a change of membership touches. `lists` tells first whether the
 * room is among the member's own rooms and then whether it is among those of the tenant, so
 * [false, true] stands for a room that was left but still exists.
 */
function useMembership(roomId: number) {
  const { data: room, loading: isRoomLoading } = useRoom({ roomId })
  return {
    room,
    isRoomLoading,
    actions: room.typeSpecificProps?.roomActions?.map(({ id }: { id: string }) => id),
    lists: [useRooms(), useAllRooms()].map(({ data }) => idsOf(data).includes(roomId)),
    ownRooms: useUser().data?.roomsIdsAdminOf,
    ...useJoinRoom({ roomId: `${roomId}` }),
    ...useLeaveRoom({ roomId: `${roomId}` }),
    ...useDeleteRoom({ roomId: `${roomId}` }),
  }
}

test('a room shows as joined at once, until the server refuses; then it offers what members can do', async () => {
  const tenant = createTenant()
  // Picks a room that user 1 does not belong to; in any other, joining would change nothing.
  const room = tenant.data.rooms.find(({ memberIds }) => !memberIds.includes(1))!
  const { latest, said } = renderHookWithTenant(() => useMembership(room.id), { tenant })
  await expect.poll(() => latest().room.isMember).toBe(false)
  // Renders from here on come after the first answer, and none of them may show the room as
  // loading again.
  const firstAnswer = said.length

  const refuse = tenant.hold('JoinRoom', { error: 'Full' })
  let refused: Promise<unknown> | undefined
  // The promise is only kept here: awaiting it would block, as the refusal is sent by `refuse`
  // further down.
  act(() => {
    refused = expect(latest().joinRoom()).rejects.toThrow('Full')
  })
  await expect.poll(() => latest().room.isMember).toBe(true)
  refuse()
  await act(() => refused)
  await expect.poll(() => latest().room.isMember).toBe(false)
  // Servers may also refuse without a reason, or break down before it is done.
  for (const failure of [{ body: { data: { joinRoom: null } } }, { error: 'Internal server error' }]) {
    // Null without an error has to reject just as an error does, and both have to take back the
    // membership shown in advance.
    tenant.reply('JoinRoom', { ...failure, times: 1 })
    await act(() => expect(latest().joinRoom()).rejects.toThrow())
    await expect.poll(() => latest().room.isMember).toBe(false)
  }

  expect(latest().actions).toContain('join_room')
  await act(() => latest().joinRoom())
  // The actions may follow later than the membership, so they are waited for.
  await expect.poll(() => latest().actions).toContain('leave_room')
  expect(latest().actions).not.toContain('join_room')
  expect(said.slice(firstAnswer).some(({ isRoomLoading }) => isRoomLoading)).toBe(false)
})

test('a room that was left stays in the list of the tenant, a deleted one in none', async () => {
  const tenant = createTenant()
  const room = tenant.data.rooms[0]!
  // User 2 remains as member and owner when user 1 leaves, and user 1 has the ownership whose loss
  // is checked below.
  Object.assign(room, { memberIds: [1, 2], ownerIds: [1, 2] })
  const { latest } = renderHookWithTenant(() => useMembership(room.id), { tenant })
  await expect.poll(() => latest().lists).toEqual([true, true])
  await expect.poll(() => latest().ownRooms).toContain(room.id)

  tenant.reply('LeaveRoom', { error: 'Stay', times: 1 })
  await act(() => expect(latest().leaveRoom()).rejects.toThrow('Stay'))
  // After a refusal nothing may have moved, neither the lists nor the membership, so this is
  // checked without waiting.
  expect([...latest().lists, latest().room.isMember]).toEqual([true, true, true])
  await act(() => latest().leaveRoom())
  await expect.poll(() => [...latest().lists, latest().room.isMember]).toEqual([false, true, false])
  await expect.poll(() => latest().actions).toContain('join_room')
  await expect.poll(() => latest().ownRooms).not.toContain(room.id)

  // A well-formed answer that says `deleted: false` is no success: the action rejects and the room
  // stays in the tenant's list.
  const answer = { __typename: 'Room', id: room.id, deleted: false }
  tenant.reply('DeleteRoom', { body: { data: { deleteRoom: answer } }, times: 1 })
  await act(() => expect(latest().deleteRoom()).rejects.toThrow('has not been deleted'))
  expect(latest().lists).toEqual([false, true])
  await act(() => latest().deleteRoom())
  await expect.poll(() => latest().lists).toEqual([false, false])
})

test('a room that was left or deleted counts so, though the server has broken down over its answer', async () => {
  const tenant = createTenant()
  const room = tenant.data.rooms[0]!
  Object.assign(room, { memberIds: [1, 2], ownerIds: [1, 2] })
  const { latest } = renderHookWithTenant(() => useMembership(room.id), { tenant })
  await expect.poll(() => latest().lists).toEqual([true, true])
  // The hook's next call gets an error for an answer, which by itself does not tell whether the
  // change was made.
  const breakDown = (change: string) => tenant.reply(change, { error: 'Internal server error', times: 1 })
  // Makes the change on the tenant for user 1 past the hooks, so the client knows nothing of it.
  const run = (change: string) => tenant.execute({ query: `mutation { ${change}(roomId: ${room.id}) { id } }` }, 1)

  breakDown('LeaveRoom')
  // Here the room has really not been left, so the error stands and both lists keep the room.
  await act(() => expect(latest().leaveRoom()).rejects.toThrow())
  expect(latest().lists, 'not left').toEqual([true, true])
  // Now the tenant no longer counts user 1 as a member, and leaving once more must resolve rather
  // than fail.
  await run('leaveRoom')
  await act(() => latest().leaveRoom())
  expect(latest().lists).toEqual([false, true])
  breakDown('DeleteRoom')
  // The deletion is done before the hook asks, and the hook gets only the error. It still has to
  // resolve, because the room is gone.
  await run('deleteRoom')
  await act(() => latest().deleteRoom())
  await expect.poll(() => latest().lists).toEqual([false, false])
})

test('who signs in while somebody’s leaving of a room has no answer yet hears of that room', async () => {
  const tenant = createTenant()
  const room = tenant.data.rooms[0]!
  const use = () => ({ isGivenUp: useIsGivenUp(room.id), ...useLeaveRoom({ roomId: room.id }) })
  const { latest, rerender } = renderHookWithTenant(use, { tenant })
  // The answer is withheld for the whole test, so the leaving stays undecided.
  tenant.hold('LeaveRoom')
  act(() => void latest().leaveRoom())
  expect(latest().isGivenUp).toBe(true)
  // Ends the stay of the member who was leaving. The mark that the room is given up belongs to
  // that stay and must not pass to the next one; the new render reads it again.
  forgetStay()
  rerender(undefined)
  expect(latest().isGivenUp).toBe(false)
})

test('who makes a room has the rights of its owner when it opens', async () => {
  const { latest, sent } = renderHookWithTenant(() => ({ ...useCreateRoom(), me: useUser().data }), { userId: 5 })
  await expect.poll(() => latest().me).toBeTruthy()
  const input = { name: 'Regatta', options: { wiki: true }, folders: [], owners: [], members: [], selectedTemplate: {} }
  // `act` passes on the result of the action, and its id is what the member's record has to list.
  const { id } = await act(() => latest().createRoom(input))
  await expect.poll(() => latest().me?.roomsIdsAdminOf).toContain(id)
  // Without AppSync the input goes out as it was given, with objects and lists unchanged.
  expect(sent).toContainEqual({ CreateRoom: { input } })
})

test('a new conversation is told, and stands in the menu', async () => {
  const { latest, sent } = renderHookWithTenant(() => ({ ...useCreateChatRoom(), menu: useMenu().data }))
  await expect.poll(() => latest().menu).toBeTruthy()
  // Ids may be strings or numbers; '3' and 5 are sent as [3, 5].
  const chat = await act(() => latest().createChatRoom(false, 'Deck', ['3', 5]))
  const conversation = await act(() => latest().createChatRoom(true, '', [3]))
  expect(sent).toContainEqual({ CreateChatRoom: { input: { userIds: [3, 5], isDM: false, name: 'Deck' } } })
  // The menu keeps its entries under the letter l and the room's id, so a chat with id 40 would
  // stand under `l40`.
  for (const { id } of [chat, conversation]) expect(latest().menu?.menuItems[`l${id}`]).toBeTruthy()
  // getByText throws when the text is missing, so it needs no `expect` around it.
  for (const text of ['Deck', 'Direct Message']) screen.getByText(`${text} has been created`)
})

test('over AppSync the parts of a room that are JSON travel as text', async () => {
  const tenant = createTenant()
  const { latest, sent } = renderHookWithTenant(() => ({ ...useCreateRoom(), ...useEditRoom() }), {
    tenant,
    ...appSync,
  })
  const [options, folders] = [{ wiki: true }, [{ id: 1, name: 'News', form: { id: 'form-1' } }]]
  // Both operations are refused, as only the input they send matters here.
  for (const operation of ['CreateRoom', 'EditRoom']) tenant.reply(operation, { error: 'Not now' })
  await act(() => expect(latest().createRoom({ name: 'A', options, folders, owners: [] })).rejects.toThrow('Not now'))
  await act(() => expect(latest().editRoom({ roomId: 1, name: 'A', options, folders })).rejects.toThrow('Not now'))
  // Name and room id stay as they are, whereas the options, the folders and even the empty list of
  // owners become JSON text. The edit was given no owners, so none may appear in its input.
  const texts = { name: 'A', options: JSON.stringify(options), folders: JSON.stringify(folders) }
  expect(sent.slice(-2)).toEqual([
    { CreateRoom: { input: { ...texts, owners: '[]' } } },
    { EditRoom: { input: { ...texts, roomId: 1 } } },
  ])
})

test("each member's list of rooms tells what that member is in each of them", async () => {
  const tenant = createTenant()
  // Keeps three rooms, one more than the first list's page size, so that there is something left
  // to fetch.
  tenant.data.rooms.splice(3)
  // Both users belong to all three rooms, but user 1 owns the first and user 2 the other two. The
  // same room must therefore say different things in the two lists.
  tenant.data.rooms.forEach((room, place) => {
    Object.assign(room, { memberIds: [1, 2], ownerIds: place ? [2] : [1] })
  })
  const { latest } = renderHookWithTenant(
    () => [useRoomList({ userId: 1, pageSize: 2 }), useRoomList({ userId: '2' })] as const,
    { tenant },
  )
  const ownsRooms = () => latest().map(({ roomList }) => roomList?.map(({ roomUser }) => roomUser?.isAdmin))
  // The first list has only its page of two, [true, false]; the second, without a page size, has
  // all three.
  await expect.poll(ownsRooms).toEqual([
    [true, false],
    [false, true, true],
  ])
  await act(() => latest()[0].fetchMore())
  await expect.poll(() => latest()[0].roomList?.length).toBe(3)
})

test('members see their rooms, and those of the whole tenant', async () => {
  const { latest, sent } = renderHookWithTenant(() => [useRooms().data, useAllRooms().data])
  // Before any answer the lists are empty arrays rather than undefined, so callers can go through
  // them at once.
  expect(latest()).toEqual([[], []])
  await expect.poll(() => latest().every((rooms) => rooms.length > 0)).toBe(true)
  // Compares the whole record: each list asks once, and they differ in operation and visibility.
  expect(sent).toEqual([{ GetRooms: { visibility: 'all' } }, { GetAllRooms: { visibility: 'publicPrivate' } }])
})
