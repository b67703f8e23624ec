/*
 * Checks how the paged member list of a room behaves when pages, reloads, changes and failures
 * overlap. `openRoom` draws the hook on a room of members 1 to 70 and waits for the first 30; the
 * tests then change the room behind the list's back or by mutation, delay or spoil answers, and
 * compare the ids shown. `range` leaves out its end, so range(1, 31) means 1 to 30. Steps go
 * through `settle`, since ids read earlier could still be the old ones.
 */
import { act, waitFor } from '@testing-library/react'
import { range } from 'es-toolkit'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { freshRecordLink } from '~/graphql/client/freshRecordLink'
import { secondTryLink } from '~/graphql/client/secondTryLink'
import { REMOVE_MEMBER_FROM_ROOM } from '~/graphql/gql/src/rooms/mutation/removeMemberFromRoom'
import { useUserList } from './useUserList'

/** Waits until the outcome is drawn as well: the cache tells of a change a moment later. */
const settle = (...steps: Promise<unknown>[]) =>
  act(async () => {
    // `Promise.all` rejects on the first failure, so a step that is meant to fail has to be
    // wrapped in its own `expect`.
    await Promise.all(steps)
    await new Promise((done) => setTimeout(done, 10))
  })

/** A room of 70 members, the first page of which is shown. */
async function openRoom(tenant = createTenant()) {
  const [room] = tenant.data.rooms
  room!.memberIds = range(1, 71)
  const { latest, sent, client, rerender } = renderHookWithTenant(
    (searchValue?: string) => useUserList({ id: '1', filters: { searchValue }, fetchPolicy: 'network-only' }),
    { tenant, links: [secondTryLink, freshRecordLink] },
  )
  // Reads the latest drawing on each call, so a test can keep `ids` and call it again after every
  // step.
  const ids = () => latest().userList?.map(({ id }) => id)
  await waitFor(() => expect(ids()).toEqual(range(1, 31)))
  return { tenant, room: room!, sent, client, ids, list: latest, search: rerender }
}

test('the list grows by a page at a time, each member once', async () => {
  const { tenant, room, sent, ids, list } = await openRoom()
  expect(list().hasMore).toBe(true)
  // Without member 1, the second page holds 32 to 61. Member 31 has moved to the first page, which
  // is not read again, and so is missing below.
  room.memberIds = room.memberIds.slice(1) // a later page moves up by one
  tenant.reply('GetUserList', { delay: 400, times: 1 })
  // Called twice at once, yet `sent` shows a single request for the second page.
  const both = [list().fetchMore(), list().fetchMore()]
  await waitFor(() => expect(list()).toMatchObject({ loading: true, loadingFetchMore: true }))
  await settle(...both)
  expect(list()).toMatchObject({ loading: false, loadingFetchMore: false, hasMore: true })
  expect(ids()).toEqual([...range(1, 31), ...range(32, 62)])
  expect(sent).toEqual([
    { GetUserList: { input: { id: 1, filters: {}, pageSize: 30 } } },
    { GetUserList: { input: { id: 1, filters: {}, pageSize: 30, cursor: { page: 1, lastId: 30 } } } },
  ])

  // With member 1 back, the third page holds 61 to 70. Member 61 is already in the list and must
  // not appear twice.
  room.memberIds = range(1, 71)
  await settle(list().fetchMore())
  expect(ids()).toEqual([...range(1, 31), ...range(32, 71)])
  expect(list().hasMore).toBe(false)

  // `refetchHeld` reads all the pages held and so drops member 1, while `refetch` goes back to the
  // first page alone.
  room.memberIds = range(2, 71)
  await settle(list().refetchHeld())
  expect(ids()).toEqual(range(2, 71))
  await settle(list().refetch())
  expect(ids()).toEqual(range(2, 32))
  expect(list().hasMore).toBe(true)
})

test('a list is asked for once more where the answer gets lost, be it opened, reloaded or reloaded with all its pages', async () => {
  const tenant = createTenant()
  const lose = () => loseAnswer(tenant, 'GetUserList')
  lose()
  const { ids, list } = await openRoom(tenant)
  lose()
  await settle(list().refetch())
  expect([ids(), list().error]).toEqual([range(1, 31), undefined])
  await settle(list().fetchMore())
  lose()
  await settle(list().refetchHeld())
  expect([ids(), list().error]).toEqual([range(1, 61), undefined])
})

test('of two reloads of all pages the later one counts, whichever is answered last', async () => {
  const { tenant, room, ids, list } = await openRoom()
  await settle(list().fetchMore())
  const { execute } = tenant
  let answer = () => {}
  const held = new Promise<void>((done) => {
    answer = done
  })
  // Reads at once but answers late, so the earlier reload comes back with the room as it was
  // before the change.
  tenant.execute = async (...request) => {
    const known = await execute(...request)
    await held
    return known
  }
  const earlier = list().refetchHeld()
  // Gives the earlier reload time to reach the tenant before `execute` is put back; otherwise it
  // would not be held.
  await settle()
  tenant.execute = execute
  room.memberIds = range(2, 71)
  await settle(list().refetchHeld())
  answer()
  await settle(earlier)
  expect(ids()).toEqual(range(2, 62))
})

test('a reload that later ones have replaced asks for nothing more', async () => {
  const { tenant, room, sent, client, ids, list } = await openRoom()
  await settle(list().fetchMore())
  // Emptied in place, so that only requests from here on are counted.
  sent.length = 0
  const answer = tenant.hold('GetUserList')
  const reloads: Promise<unknown>[] = []
  for (const userId of [5, 6, 7]) {
    await client.mutate({ mutation: REMOVE_MEMBER_FROM_ROOM, variables: { input: { roomId: 1, userId } } })
    reloads.push(list().refetchHeld())
  }
  answer()
  await settle(...reloads)
  // Without 5, 6 and 7 these are 1 to 4 and 8 to 63.
  expect(ids()).toEqual(room.memberIds.slice(0, 60))
  // each asked once, one again as it didn't know of all changes, and the last one goes on to its second page
  expect(sent.filter((each) => 'GetUserList' in each)).toHaveLength(5)
})

test('the first of several pages undoes nothing that is changed before the last one has come', async () => {
  const { tenant, room, client, ids, list } = await openRoom()
  await settle(list().fetchMore())
  const { execute } = tenant
  let reads = 0
  tenant.execute = async (...request) => {
    // Removes member 5 between the first page and the second. `reads` counts list requests only
    // and equals 2 just once, so pages read again remove nobody.
    if (request[0].operationName === 'GetUserList' && ++reads === 2)
      await client.mutate({ mutation: REMOVE_MEMBER_FROM_ROOM, variables: { input: { roomId: 1, userId: 5 } } })
    return execute(...request)
  }
  await settle(list().refetchHeld())
  // Makes sure that the removal took place; without it the next check would pass on an unchanged
  // room.
  expect(room.memberIds).not.toContain(5)
  // Joining the two pages as first read would keep 5 and miss 31. Right are 1 to 4 and 6 to 61.
  expect(ids()).toEqual(room.memberIds.slice(0, 60))
})

test('a page that fails or comes too late leaves the list as it is', async () => {
  const { tenant, ids, list, search } = await openRoom()
  tenant.reply('GetUserList', { error: 'Too many', times: 1 })
  // A failed further page rejects for its caller but leaves `error` unset, whereas a failed reload
  // below does both until the next one succeeds.
  await settle(expect(list().fetchMore()).rejects.toThrow('Too many'))
  expect(ids()).toEqual(range(1, 31))
  expect(list()).toMatchObject({ loading: false, hasMore: true, error: undefined })

  tenant.reply('GetUserList', { error: 'Too many', times: 1 })
  await settle(expect(list().refetchHeld()).rejects.toThrow('Too many'))
  expect(ids()).toEqual(range(1, 31))
  expect(list().error?.message).toBe('Too many')
  await settle(list().refetchHeld())
  expect(list().error).toBeUndefined()

  // loaded anew while the third page is on its way
  await settle(list().fetchMore())
  tenant.reply('GetUserList', { delay: 50, times: 1 })
  const third = list().fetchMore()
  // Overtakes the delayed third page, whose members must not be added to the shortened list.
  await settle(list().refetch())
  await settle(third)
  expect(ids()).toEqual(range(1, 31))

  // another search, whose first page ends alike, while the second page is on its way
  tenant.reply('GetUserList', { delay: 50, times: 1 })
  // Belongs to the list without a search. Both lists end with member 30, so the last id can't tell
  // whose page it is.
  const second = list().fetchMore()
  search('@nordlicht')
  await waitFor(() => expect(list()).toMatchObject({ loading: false, loadingFetchMore: false }))
  await settle(second)
  expect(ids()).toEqual(range(1, 31))
})
