/*
 * Runs the newsletter hooks against a simulated tenant. The tests cover how cached lists follow a
 * change when they can't be read again, how settings are encoded on the way out and decoded on the
 * way back, and how a room owner's search copes with rooms that refuse to answer.
 */
import { act } from '@testing-library/react'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import {
  useAllNewsletters,
  useCreateNewsletter,
  useReadNewsletter,
  useRoomNewsletters,
  useUpdateNewsletter,
} from './newslettersHooksIndex'

const idsOf = ({ data }: { data: { id: number }[] }) => data.map(({ id }) => id)
const newsletter = { settings: { time: '09:30 AM' }, htmlBodyDesignTemplate: null, subjectText: 'Tides' }

test('lists that are shown tell at once of a newsletter that is new or has other rooms, though they can not be read', async () => {
  // Room '1' is a text on purpose: the hook turns it into a number, without which the cache key
  // would not match the one that `tellLists` builds.
  const { latest, tenant } = renderHookWithTenant(() => ({
    lists: [useAllNewsletters(), useRoomNewsletters({ roomId: '1' }), useRoomNewsletters({ roomId: 5 })].map(idsOf),
    ...useCreateNewsletter(),
    ...useUpdateNewsletter({ newsletterId: 2 }),
  }))
  await expect.poll(() => latest().lists).toEqual([[1, 2, 3], [1, 2], [3]])
  // Set only after the first lists have arrived, so that each later read fails and what is shown
  // can come from the cache alone.
  for (const name of ['GetAllNewsletters', 'GetRoomNewsletters']) tenant.reply(name, { error: 'The sea is rough' })
  await act(() => latest().createNewsletter({ ...newsletter, roomIds: [5, 8] }))
  const lists = () => latest().lists
  await expect.poll(lists).toEqual([
    [1, 2, 3, 4],
    [1, 2],
    [3, 4],
  ])
  // Newsletter 2 leaves room 1 and joins room 5 at the end, while its place among all newsletters
  // stays the same.
  await act(() => latest().updateNewsletter({ ...newsletter, roomIds: [5] }))
  await expect.poll(lists).toEqual([[1, 2, 3, 4], [1], [3, 4, 2]])
})

test('over AppSync the settings of a newsletter travel as text, and come back as a record', async () => {
  const { latest, sent } = renderHookWithTenant(useCreateNewsletter, {
    appSettings: { graphql_settings: { useAppSync: true } },
  })
  const created = await act(() => latest().createNewsletter({ ...newsletter, roomIds: [1] }))
  const settings = JSON.stringify(newsletter.settings)
  // A template of null travels as the text 'null', since it is stringified like the settings.
  expect(sent).toContainEqual({
    CreateNewsletter: { input: { ...newsletter, settings, htmlBodyDesignTemplate: 'null', roomIds: [1] } },
  })
  expect(created).toMatchObject({ ...newsletter, roomAssociated: [{ id: 1 }] })
})

test('the owner of a room finds a newsletter in the list of any of its rooms', async () => {
  const { latest, tenant, sent } = renderHookWithTenant(useReadNewsletter, { userId: 2 })
  await expect.poll(() => sent).toHaveLength(1) // who is asking
  // Now the list of room 1 lacks newsletter 2, so the search has to go on to room 12.
  Object.assign(tenant.data.newsletters[1]!, { roomIds: [12], subjectText: 'Moved' })
  expect(await latest()(2, [1, 12])).toMatchObject({ subjectText: 'Moved' })
  // Found in no list, though not all rooms refused: that is undefined and no error.
  expect(await latest()(1, [1, 12])).toBeUndefined()
  expect(sent).not.toContainEqual({ GetAllNewsletters: {} })

  // The refusal of room 1 is put up with as long as room 12 answers. Asked for alone, room 1 makes
  // the refusals as many as the rooms, and the first is thrown.
  tenant.data.rooms = tenant.data.rooms.filter(({ id }) => id !== 1)
  expect(await latest()(2, [1, 12])).toMatchObject({ subjectText: 'Moved' })
  await expect(latest()(2, [1])).rejects.toThrow('There is no such room')
  // A server that fails must not look like a newsletter that is gone.
  tenant.reply('GetRoomNewsletters', { body: { data: null, errors: [{ message: 'Internal server error' }] } })
  await expect(latest()(2, [1, 12])).rejects.toThrow()
})
