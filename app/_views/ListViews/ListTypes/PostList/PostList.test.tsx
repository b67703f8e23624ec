/*
 * Runs the list of posts against a tenant made for each test, and checks both what is on screen
 * and how many requests it took. The tests steer the timing: replies are delayed, failed or held
 * back, `reach` brings the end of the list into view, and a rerender with a higher `reloads` or
 * `allRead` plays the event. Most of the cases lie in the overlap of two things, such as news that
 * come while a page is loading, so the order of the steps matters.
 */
import { act, screen } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { publishPost } from 'tests/publishPost'
import { renderWithTenant } from 'tests/renderWithTenant'
import { watchViews } from 'tests/watchViews'
import { expect, test, vi } from 'vitest'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { UnreadNotificationsContextProvider } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { PostListRefetchContextProvider } from '~/graphql/hooks/posts/PostListRefetchContext'
import { usePostPublishedInRoomSubscription } from '~/graphql/hooks/posts/postsHooksIndex'
import { SplitPaneContextProvider } from '~/navigation/SplitPane'
import { PostList } from './PostList'
import { PostListRefetchButtonContextProvider } from './PostListRefetchButtonContext'
import { RefreshListButton } from './RefreshListButton'

test('news wait for the member while a further page comes, but not while the list opens or is refreshed', async () => {
  const reach = watchViews()
  const tenant = createTenant()
  // A new name remounts the list alone. The provider around it stays, and with it any reload it
  // keeps, unless the list that goes cancels it.
  const list = (name: string, reloads: number) => (
    <PostListRefetchButtonContextProvider>
      <RefreshListButton />
      <PostList key={name} type="home" reloads={reloads} />
    </PostListRefetchButtonContextProvider>
  )
  const { container, rerender } = renderWithTenant(list('first', 0), { tenant })
  const count = () => container.querySelectorAll('.row-title').length
  const refresh = () => screen.queryByText('Refresh list')
  await expect.poll(count).toBe(30)

  // Spied on only after the first page is in, so the calls count from zero.
  const asked = vi.spyOn(tenant, 'execute')
  // Keeps the second page on its way long enough for the next rerender to fall into that time.
  tenant.reply('GetPostList', { delay: 100 })
  reach(true)
  await expect.poll(() => asked.mock.calls.length).toBe(1)
  rerender(list('first', 1))
  await expect.poll(refresh, { timeout: 10_000 }).toBeTruthy()
  await expect.poll(count).toBe(60)
  // The one request is that for the second page: the news have led to the button and not to a
  // reload.
  expect(asked).toHaveBeenCalledTimes(1)

  rerender(list('second', 1))
  // Thirty rows stand there at once, from the cache, and the button of the list before has gone.
  expect([count(), refresh()]).toEqual([30, null])
  rerender(list('second', 2))
  expect(refresh()).toBeNull()
  // One for the second page, one for opening the list again, one for the news that came meanwhile.
  await expect.poll(() => asked.mock.calls.length).toBe(3)

  // Reports the end of the list anew with each poll, until the second page is in.
  const growOn = () => {
    reach(true)
    return count()
  }
  await expect.poll(growOn).toBe(60)
  rerender(list('second', 3))
  await expect.poll(refresh, { timeout: 10_000 }).toBeTruthy()
  const before = asked.mock.calls.length
  await act(async () => refresh()!.click())
  rerender(list('second', 4)) // the answer under way may not hold these any more
  // One for the click, and one for the news during it: a list that is being refreshed loads at
  // once instead of asking the member.
  await expect.poll(() => asked.mock.calls.length).toBe(before + 2)
})

test('a list that was empty says so again only when the server does', async () => {
  const tenant = createTenant()
  const list = (name: string) => <PostList key={name} type="home" searchValue="nowhere to be found" />
  const { rerender } = renderWithTenant(list('first'), { tenant })
  await screen.findByText('No results')
  // From here on the server fails, so an empty result could only be the remembered one.
  tenant.reply('GetPostList', { error: 'Out at sea' })
  rerender(list('second'))
  expect(screen.queryByText('No results')).toBeNull()
  await screen.findByRole('button', { name: 'Try again' })
  expect(screen.queryByText('No results')).toBeNull()
})

/**
 * Has two ways to hear of a post, the subscription behind `reloads` and the button that stands for
 * the member's own publishing. The change of the unread count is a third, as `showUnreadToggle` is
 * set.
 */
function RoomPosts() {
  const { reloads } = usePostPublishedInRoomSubscription({ roomId: 1 })
  const refetchPostLists = useRefetchPostLists()
  return (
    <>
      <button type="button" onClick={() => refetchPostLists('home', 'rooms-1')}>
        Published
      </button>
      <PostList type="rooms" id={1} folderValue="all" showUnreadToggle reloads={reloads} />
    </>
  )
}

test.each([
  ['somebody else', 2],
  ['the member', 1],
])(
  'one new post of a room by %s costs one request, though it comes while the list opens and is told in several ways',
  async (_, userId) => {
    const tenant = createTenant()
    // The slow first answer leaves time to publish while the list is still opening.
    const endDelay = tenant.reply('GetPostList', { delay: 1000 })
    const { sent } = renderWithTenant(
      <UnreadNotificationsContextProvider>
        <PostListRefetchContextProvider>
          <SplitPaneContextProvider>
            <RoomPosts />
          </SplitPaneContextProvider>
        </PostListRefetchContextProvider>
      </UnreadNotificationsContextProvider>,
      { tenant },
    )
    const asked = (name: string) => sent.filter((operation) => name in operation).length
    // Somebody must listen for the counts before the post is published, or that event would reach
    // nobody.
    await expect.poll(() => tenant.events.count('unreadPostCountUpdate')).toBe(1)
    endDelay()
    await act(async () => {
      await publishPost(tenant, { userId, roomId: 1, title: 'Fair winds' })
      if (userId === 1) screen.getByRole('button', { name: 'Published' }).click()
    })
    await screen.findByText('Fair winds')
    if (userId !== 1) await expect.poll(() => asked('GetCountForRoom')).toBe(1)
    // Gives a surplus request time to show up; without the wait a third one could come after the
    // count.
    await act(() => new Promise((done) => setTimeout(done, 500)))
    // The opening of the list and a single reload.
    expect(asked('GetPostList')).toBe(2)
  },
)

test('what is marked as read turns so in its place, as does a page that was already on its way', async () => {
  const reach = watchViews()
  const tenant = createTenant()
  // By another user and seen by nobody, so that all rows start as unread.
  for (const post of tenant.data.posts) Object.assign(post, { userId: 2, views: [] })
  const { execute } = tenant
  let arrive: (() => void) | undefined
  const { container, rerender } = renderWithTenant(<PostList type="home" allRead={0} />, { tenant })
  const count = (state: string) => container.querySelectorAll(`[data-state=${state}]`).length
  await expect.poll(() => count('unread'), { timeout: 10_000 }).toBe(30)

  // The answer is worked out first and held afterwards, so it still calls its posts unread when it
  // arrives after the marking.
  tenant.execute = async (...request) => {
    const answer = await execute(...request)
    await new Promise<void>((done) => (arrive = done))
    return answer
  }
  reach(true)
  await expect.poll(() => arrive, { timeout: 10_000 }).toBeTruthy()
  rerender(<PostList type="home" allRead={1} />)
  // Only the first page is there to be marked, while the second one waits for `arrive`.
  await expect.poll(() => [count('read'), count('unread')], { timeout: 10_000 }).toEqual([30, 0])
  await act(async () => arrive!())
  await expect.poll(() => [count('read'), count('unread')], { timeout: 10_000 }).toEqual([60, 0])
})
