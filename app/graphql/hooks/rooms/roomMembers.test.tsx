/*
 * Checks how adding, removing and promoting members shows in a room and in two lists of its
 * members, against a test tenant. One hook joins the queries and the changes, so that each change
 * can be followed in all of them. The tests hold, refuse or lose single answers and alter the
 * tenant's room directly, as another person's change would.
 */
import { act } from '@testing-library/react'
import { range } from 'es-toolkit'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { getSearchUserEntity, getSearchUserGroupEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { useUserList } from '~/graphql/hooks/user/query/useUserList'
import { useAddRoomMembers, useRemoveMemberFromRoom, useRoom, useSetMemberAsRoomOwner } from './roomsHooksIndex'

const roomId = '1'
const useMembers = () => ({
  room: useRoom({ roomId: 1 }).data,
  list: useUserList({ id: roomId, fetchPolicy: 'network-only' }),
  found: useUserList({ id: roomId, filters: { searchValue: 'a' } }).userList,
  ...useRemoveMemberFromRoom({ roomId }),
  ...useSetMemberAsRoomOwner({ roomId }),
  ...useAddRoomMembers({ roomId }),
})

/** Ada's room of 70 members, the first page of which is shown, beside a search for members. */
async function openRoom() {
  const tenant = createTenant()
  const room = tenant.data.rooms[0]!
  // `range` leaves out its end, so the members are 1 to 70. The tenant's own room object is
  // changed, and later edits to `room` show in its answers too.
  Object.assign(room, { memberIds: range(1, 71), ownerIds: [1, 2] })
  const setting = renderHookWithTenant(useMembers, { tenant })
  const { latest } = setting
  // Gives the room's id once both lists are there too, so no test starts on half-loaded data.
  await expect.poll(() => latest().found && latest().list.userList && latest().room.id).toBe(1)
  // A pair for each question: first the paged list, then the search.
  const inLists = (userId: number) =>
    [latest().list.userList, latest().found].map((members) => members!.find(({ id }) => id === userId))
  return {
    ...setting,
    room,
    has: (userId: number) => inLists(userId).map(Boolean),
    // Throws when the member is missing from either list, so ask `has` first where that may be.
    owns: (userId: number) => inLists(userId).map((member) => member!.isRoomAdmin),
  }
}
const [inNone, inBoth] = [
  [false, false],
  [true, true],
]

test('a removed member goes at once, and a refusal brings them back into the list as it is by then', async () => {
  const { tenant, latest, room, has } = await openRoom()
  expect(has(3)).toEqual(inBoth)
  const refuse = tenant.hold('RemoveMemberFromRoom', { error: 'Not now' })
  let refused: Promise<unknown> | undefined
  // The answer is held, so waiting for it here would never end. The expectation is attached at
  // once, so that the later rejection finds a handler.
  act(() => {
    refused = expect(latest().removeMemberFromRoom('3')).rejects.toThrow('Not now')
  })
  await expect.poll(() => has(3)).toEqual(inNone)
  // Meanwhile a further page comes, and somebody else removes another one.
  await act(() => latest().list.fetchMore())
  // Pages have 30 members: the first without member 3 makes 29, and the next brings 30 more.
  await expect.poll(() => latest().list.userList?.length).toBe(59)
  room.memberIds = room.memberIds.filter((id) => id !== 4)
  await act(() => latest().list.refetch())
  // The server's first page is now 1, 2, 3 and 5 to 31. Member 3 is still hidden, although the
  // server names them again.
  await expect.poll(() => latest().list.userList?.map(({ id }) => id)).toEqual([1, 2, ...range(5, 32)])
  refuse()
  await act(() => refused)
  // Member 3 is back in their place, while member 4, removed by somebody else, doesn't return with
  // an older copy of the list.
  await expect.poll(() => latest().list.userList?.map(({ id }) => id)).toEqual([1, 2, 3, ...range(5, 32)])
  expect(has(3)).toEqual(inBoth)

  await act(() => latest().removeMemberFromRoom(3))
  await expect.poll(() => has(3)).toEqual(inNone)
  // 70 members less 4 and 3.
  await expect.poll(() => latest().room.totalMembers).toBe(68)
})

test('of two changes of owners only the refused one is taken back', async () => {
  const { tenant, latest, sent, owns } = await openRoom()
  const refuse = tenant.hold('setMemberAsRoomOwner', { error: 'Not now' })
  let refused: Promise<unknown> | undefined
  act(() => {
    refused = expect(latest().setMemberAsRoomOwner({ userId: 2, isAdmin: false })).rejects.toThrow('Not now')
  })
  await expect.poll(() => owns(2)).toEqual(inNone)
  // The first request has to be out before the next reply is set, so that the held refusal goes to
  // it and not to the second change.
  await vi.waitFor(() => expect(sent.at(-1)).toHaveProperty('setMemberAsRoomOwner'))
  tenant.reply('setMemberAsRoomOwner', {})
  await act(() => latest().setMemberAsRoomOwner({ userId: '3', isAdmin: true }))
  await expect.poll(() => owns(3)).toEqual(inBoth)
  // The second change has succeeded, and must not undo what the first still shows.
  expect(owns(2)).toEqual(inNone)
  refuse()
  await act(() => refused)
  await expect.poll(() => owns(2)).toEqual(inBoth)
  expect(owns(3)).toEqual(inBoth)
  // The room is read again after a change: 1 and 2 owned it from the start, and 3 has joined them.
  await expect.poll(() => latest().room.admins?.map(({ id }) => id)).toEqual([1, 2, 3])
})

test('who was added stands in the list with their groups, without which one could take them out', async () => {
  const { tenant, latest, room, sent } = await openRoom()
  // Ids above 70 lie outside the room as `openRoom` fills it, and group 3 gives the added member a
  // group to show.
  const galley = tenant.data.members.filter(({ id, groupIds }) => id > 70 && groupIds.includes(3))
  room.memberIds = [1, 2]
  const [member] = galley
  const owner = getSearchUserEntity({ id: member!.id, displayName: member!.displayName })
  const group = getSearchUserGroupEntity({ id: 3, name: 'Galley' })
  // With the list's answer held, the change can be seen to stay in progress after its own request
  // has gone out.
  const deliver = tenant.hold('GetUserList')
  const added = latest().addRoomMembers({ owners: [owner], members: [group] })
  await expect.poll(() => sent.some((request) => 'AddRoomMembers' in request)).toBe(true)
  await expect.poll(() => latest().list.loadingRefetch).toBe(true)
  expect(latest().loading, 'a second press would add them again').toBe(true)
  deliver()
  await act(() => added)
  expect(sent).toContainEqual({ AddRoomMembers: { input: { roomId: 1, owners: [owner], members: [group] } } })
  // The group brings in as many as the tenant has in it, so the number is taken from there.
  await expect.poll(() => latest().room.totalMembers).toBe(room.memberIds.length)
  expect(latest().list.userList?.find(({ id }) => id === member!.id)).toMatchObject({
    isRoomAdmin: true,
    groups: expect.arrayContaining([expect.objectContaining({ id: 3 })]),
  })
})

test('people whose answer got lost count as added once all are there as they were chosen; of groups nobody can tell', async () => {
  const { tenant, latest, room } = await openRoom()
  room.memberIds = [1, 2]
  const [owner, member] = [80, 81].map((id) => {
    const { displayName } = tenant.data.members.find((each) => each.id === id)!
    return getSearchUserEntity({ id, displayName })
  })
  const group = getSearchUserGroupEntity({ id: 3, name: 'Galley' })
  const add = (members: (typeof group)[]) => act(() => latest().addRoomMembers({ owners: [owner!], members }))

  loseAnswer(tenant, 'AddRoomMembers')
  await add([member!])
  // Members 1 and 2 with 80 and 81 make 4: the lost answer is made good by looking at who is in
  // the room.
  await expect.poll(() => latest().room.totalMembers).toBe(4)

  loseAnswer(tenant, 'AddRoomMembers')
  // A group's people aren't known to the client, so the lost answer stays a failure.
  await expect(add([group])).rejects.toThrow('Failed to fetch')
  await add([group])

  // a colleague takes the ownership before the client can look
  const { execute } = tenant
  // Lets the tenant make the change before the answer is lost. It puts the real `execute` back
  // first, so that the requests that follow, such as the look at the members, work again.
  tenant.execute = async (...request) => {
    const answer = await execute(...request)
    if (request[0].operationName !== 'AddRoomMembers') return answer
    tenant.execute = execute
    // Member 80 was chosen as an owner and is now a plain member. Being in the room isn't enough,
    // so the failure is passed on.
    room.ownerIds = [1, 2]
    throw new TypeError('Failed to fetch')
  }
  await expect(add([member!])).rejects.toThrow('Failed to fetch')
})
