/*
 * Plays through ending, beginning and failing to read subscriptions, with the settings of one
 * member opened by that member or by an administrator. Next to the settings it draws a line of
 * marks fed by other queries, which shows whether the rest of the app keeps in step with a change.
 * Every test starts from a fresh tenant in which both people follow the same things.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useSavedSearch } from '~/graphql/hooks/search/query/useSavedSearch'
import { type MemberProfile, useMemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { SubscriptionsSettings } from './SubscriptionsSettings'

const [ada, ben, eva] = [1, 2, 5]
const HARBOUR = 1

/** Both follow Eva, one room with its folders, and a search. */
function openTenant() {
  const tenant = createTenant()
  const { members, rooms, savedSearches } = tenant.data
  // All subscribers are cleared first, so that only the follows set below count.
  for (const each of rooms.flatMap((room) => [room, ...room.folders])) each.subscriberIds = []
  for (const each of [rooms[0]!, ...rooms[0]!.folders]) each.subscriberIds = [ada, ben]
  members[eva - 1]!.followerIds = [ada, ben]
  // Each gets a search of their own with the same value. The ids follow the users: 1 for the
  // administrator, 2 for the member.
  for (const userId of [ada, ben])
    savedSearches.push({
      id: userId,
      userId,
      name: 'Boats',
      searchValue: 'q=boats',
      subscribed: true,
      createdTimestamp: 1,
    })
  return tenant
}

/** What other screens tell the reader to follow. */
function Marks() {
  const { isSubscribed, folders } = useRoom({ roomId: HARBOUR }).data
  // One digit each, in this order: the room, its folders, the member and the search. With two
  // folders, all followed reads "11111". What has not loaded yet turns into NaN, so a poll for
  // digits also waits for the queries.
  const marks = [
    isSubscribed,
    ...(folders ?? []).map(({ subscribed }) => subscribed),
    useMemberProfile(eva).data?.subscribed,
    useSavedSearch({ searchValue: 'q=boats' }).data?.subscribed,
  ]
  return <output>{marks.map(Number).join('')}</output>
}

/**
 * The id is the reader's. The settings shown are always those of the same member, so passing
 * another id tests a change on somebody's behalf.
 */
function openFollowsOfBen(userId: number, tenant = openTenant()) {
  const drawn = renderWithTenant(
    <>
      <Marks />
      <SubscriptionsSettings user={{ id: ben } as MemberProfile} />
    </>,
    { tenant, userId },
  )
  const headings = () => screen.getAllByRole('heading').map(({ textContent }) => textContent)
  async function end(name: string) {
    fireEvent.click(await screen.findByRole('button', { name: `End subscription: ${name}` }))
    const dialog = await screen.findByRole('dialog')
    fireEvent.click(await within(dialog).findByRole('button', { name: 'Confirm' }))
    // The page behind an open dialog is hidden from queries by role, so the next step has to wait
    // until it has gone.
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  }
  const marks = () => document.querySelector('output')?.textContent
  return { ...drawn, tenant, headings, end, marks }
}
const lists = ['Searches', 'Rooms and folders', 'Members']

// The first value is expected after one folder is ended, the second after everything is. With the
// member reading, "00111" means that the room loses its mark along with the folder, while the
// other folder, the member and the search keep theirs. The administrator's marks must never move.
test.each([
  { reader: 'Ben', userId: ben, marked: ['00111', '00000'] },
  { reader: 'an administrator, whose own marks stay', userId: ada, marked: ['11111', '11111'] },
])('what Ben follows is ended and begun by $reader', async ({ userId, marked }) => {
  const { marks, headings, end, sent, tenant } = openFollowsOfBen(userId)
  await expect.poll(marks).toBe('11111')
  await expect.poll(headings).toEqual(['Subscriptions', ...lists])

  fireEvent.click(screen.getByRole('switch', { name: 'General' }))
  await screen.findByText('No longer subscribed to “General”')
  // The input names the member whose settings these are, even when the administrator presses the
  // switch.
  expect(sent).toContainEqual({ RemoveSubscription: { input: { userId: ben, type: 'folders', subscriptionId: 1 } } })
  await expect.poll(marks).toBe(marked[0])
  fireEvent.click(screen.getByRole('switch', { name: 'General' }))
  await screen.findByText('Subscribed to “General”')
  expect(sent).toContainEqual({ addSubscription: { input: { userId: ben, type: 'folders', subscription: 1 } } })
  await expect.poll(marks).toBe('11111')

  const { displayName } = tenant.data.members[eva - 1]!
  await end(displayName)
  // A list whose last entry has gone takes its heading with it.
  await expect.poll(headings).toEqual(['Subscriptions', ...lists.slice(0, 2)])
  await end('Boats')
  await expect.poll(headings).toEqual(['Subscriptions', lists[1]])
  await end('Harbour news')
  await expect.poll(headings).toEqual(['Subscriptions'])
  expect(marks()).toBe(marked[1])
})

test('a refused change is told once, and what is followed stays', async () => {
  const { tenant, headings, end, marks } = openFollowsOfBen(ben)
  await expect.poll(marks).toBe('11111')
  // One refusal is for the dialog below, the other for the folder switch.
  tenant.reply('RemoveSubscription', { error: 'Not now', times: 2 })
  await end('Harbour news')
  expect(screen.getAllByRole('alert')).toHaveLength(1)
  fireEvent.click(await screen.findByRole('switch', { name: 'General' })) // hidden until the dialog has quite gone
  // Two in all, thus one for each refusal.
  await waitFor(() => expect(screen.getAllByRole('alert')).toHaveLength(2))
  // The first heading is the title of the page, so the rest must be the three lists, unchanged.
  await expect.poll(() => [headings().slice(1), marks()]).toEqual([lists, '11111'])
  expect(screen.queryByText(/^No longer/)).toBeNull()
})

test('follows that can’t be read are no empty list, and come with the next try', async () => {
  const tenant = openTenant()
  // The first read and the first retry both fail, and only the second retry gets through.
  tenant.reply('GetSubscriptions', { error: 'Not now', times: 2 })
  openFollowsOfBen(ben, tenant)
  const tryAgain = await screen.findByRole('button', { name: 'Try again' })
  fireEvent.click(tryAgain)
  // A press while the retry is still running might not count as a new one.
  await waitFor(() => expect(tryAgain.getAttribute('aria-busy')).not.toBe('true'))
  fireEvent.click(tryAgain)
  await screen.findByText('Harbour news')
  expect(screen.queryByRole('alert')).toBeNull()
})

// The reply is written out by hand to have the filters arrive as JSON text instead of an object.
// The lists of rooms and users are null, which must not keep the search from being drawn.
test('the filters of a search are read where the server sends them as text', async () => {
  const tenant = openTenant()
  const search = {
    __typename: 'SavedSearch',
    id: 1,
    name: 'Boats',
    params: 'q=boats',
    typeSpecificProps: '{"selectedForm":"Task"}',
  }
  const follows = {
    __typename: 'Subscriptions',
    id: ben,
    hashtags: '[]',
    rooms: null,
    users: null,
    savedSearches: [search],
  }
  tenant.reply('GetSubscriptions', { body: { data: { getSubscriptions: follows } } })
  openFollowsOfBen(ben, tenant)
  // The form's name can only appear here if the text has been parsed.
  await screen.findByText(/: Task$/)
})
