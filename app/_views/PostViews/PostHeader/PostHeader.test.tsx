/*
 * Checks the parts of a post's header: its text for each kind of post, subscribing, the menu, the
 * sensor of the subscribe button and the times. Most tests render the header with the label in a
 * post context filled by the tenant, while the last two render a single part without it. Requests
 * are held back, or the clock is faked, where a state in between matters.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { ActionButtonsVisibilityContextProvider } from '../PostDetails/ActionButtonsVisibilityContext'
import { PostHeader } from './PostHeader'
import { PostLabel } from './PostLabel'
import { PostSubscribeButton } from './PostSubscribeButton'
import { PostTimestamps } from './PostTimestamps'

/** `given` over what the tenant says of it. */
function Post({ given }: { given?: object }) {
  const { data: post } = usePost({ postId: 1 })
  if (!post || 'cached' in post) return null
  return (
    <PostContextProvider mode="view" savedPost={{ ...post, ...given } as SavedPost}>
      <ActionButtonsVisibilityContextProvider>
        <PostLabel />
        <PostHeader />
      </ActionButtonsVisibilityContextProvider>
    </PostContextProvider>
  )
}
/**
 * Texts as `textContent` gives them, with nothing between neighbouring elements. Buttons that show
 * only an icon, such as "More", add nothing.
 */
const author = 'Ben OkaforSeptember 9, 2001'
const title = 'Winter timetable'
const place = 'Harbour news>Timetables'

// In the private case the recipients take the place of the room. The initials come before each
// name: "EB" for the first, and a single "a" for the one known only by mail.
test.each<[string, object, string]>([
  ['published', {}, `${author}EditSubscribe${title}${place}`],
  ['archived', { archived: true }, `${author}${title}${place}`],
  [
    'to come',
    { scheduledDraft: true, scheduledTime: 1_900_000_000 },
    `${author}Scheduled forMar 17, 2030${title}${place}`,
  ],
  ['a speaker’s', { type: 'speaker' }, `EditSubscribe${title}`],
  [
    'private',
    { isPrivate: true, privatePostRecipients: [{ id: 5, displayName: 'Eva Brandt' }, { email: 'a@b.example' }] },
    `${author}EditSubscribe${title}EBEva Brandtaa@b.example`,
  ],
  [
    'the first of a series',
    { recurring: { isRecurring: true, isLeading: true } },
    `Recurring event*${author}EditSubscribe${title}${place}`,
  ],
])('the header of a post that is %s', async (_, given, text) => {
  // 1,000,040,000 seconds is 12:53 UTC on September 9, 2001. So close to noon, the date is the
  // same in nearly all time zones.
  const { container } = renderWithTenant(<Post given={{ createdTimestamp: 1_000_040_000, ...given }} />)
  // Reads from the parent, because the label stands outside the `header` element. The time of day
  // is cut out, as it depends on the time zone.
  const read = () => container.querySelector('header')?.parentElement?.textContent?.replace(/ \d+:\d\d [AP]M/, '')
  await expect.poll(read).toBe(text)
})

test('a subscription shows at once, and is gone again when the server refuses', async () => {
  const tenant = createTenant()
  const { sent } = renderWithTenant(<Post />, { tenant })
  const answer = tenant.hold('SubscribeToPost', { error: 'Not now' })
  // The second click comes while the first request is still held. It must neither send anything
  // nor turn the button back.
  await userEvent.dblClick(await screen.findByRole('button', { name: 'Subscribe' }))
  expect(screen.getByRole('button', { name: 'Subscribed' })).toBeTruthy()
  answer()
  expect(await screen.findByText(/Your changes have been reverted/)).toBeTruthy()
  expect(screen.getByRole('button', { name: 'Subscribe' })).toBeTruthy()
  // The pattern also finds an unsubscribe, so a second click that took the subscription back would
  // show up here.
  const changes = sent.flatMap(Object.keys).filter((name) => /subscribe/i.test(name))
  expect(changes).toEqual(['SubscribeToPost'])
})

test('the menu of a room’s owner has all of its rows when it opens', async () => {
  const tenant = createTenant()
  const room = tenant.data.rooms.find(({ id }) => id === 1)!
  // Changed before rendering, so that the room already allows it when the header asks for it.
  room.typeSpecificProps = { ...room.typeSpecificProps, roomSettings: { allowRoomOwnersToFeaturePosts: true } }
  const { client } = renderWithTenant(<Post />, { tenant, userId: 2 })
  const more = await screen.findByRole('button', { name: 'More' })
  const question = { query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId: 1 } }
  // Waits until the room is in the cache; `readQuery` gives null before that. The menu is then
  // read right after the click, without waiting, so a row that came later would fail the test.
  await expect.poll(() => client.readQuery(question)).toBeTruthy()
  await userEvent.click(more)
  expect(screen.getByRole('menuitem', { name: 'Feature post' })).toBeTruthy()
})

test('only a button that is asked to tells whether it is in sight', () => {
  const sensors: ((reports: object[]) => void)[] = []
  // Keeps the callback and observes nothing: reports come only when the test calls a sensor
  // itself.
  class Sensor {
    constructor(report: (reports: object[]) => void) {
      sensors.push(report)
    }
    observe() {}
    disconnect() {}
  }
  vi.stubGlobal('IntersectionObserver', Sensor)
  const onVisibility = vi.fn()
  renderWithTenant(
    <>
      <PostSubscribeButton postId={1} subscribed withText={false} onVisibility={onVisibility} />
      <PostSubscribeButton postId={1} subscribed withText={false} />
    </>,
  )
  for (const isIntersecting of [true, false]) act(() => sensors[0]!([{ isIntersecting }]))
  // Two buttons, one sensor: the button without `onVisibility` has created none.
  expect(sensors).toHaveLength(1)
  expect(onVisibility.mock.calls).toEqual([[true], [false]])
})

test('a press on the times shows both exactly, and another one how long ago they are by now', () => {
  // Comes before `now` is read, so the test and the component share one clock that stands still.
  // The clicks use `fireEvent`, which doesn't wait on timers.
  vi.useFakeTimers()
  const hour = 3600
  const now = Math.floor(Date.now() / 1000)
  renderWithTenant(<PostTimestamps createdTimestamp={now - 3 * hour} editedTimestamp={now - 2 * hour} />)
  const times = screen.getByRole('button')
  expect(times.textContent).toBe('3 hours ago(edited 2 hours ago)')
  fireEvent.click(times)
  // `\1` is the exact time of creation, and the lookahead refuses it after "edited", so showing
  // the same time twice would fail.
  expect(times.textContent).toMatch(/^(\d\d\/\d\d\/\d{4}, \d\d:\d\d:\d\d [AP]M)\(edited (?!\1)\d\d\/.*M\)$/)
  fireEvent.click(times)
  // Moves the clock by one hour after the press that brought the relative times back: 3 hours
  // become 4, and 2 become 3, with no further press.
  act(() => vi.advanceTimersByTime(hour * 1000))
  expect(times.textContent).toBe('4 hours ago(edited 3 hours ago)')
})
