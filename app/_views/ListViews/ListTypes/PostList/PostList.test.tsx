import { act, screen } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { publishPost } from 'tests/publishPost'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { UnreadNotificationsContextProvider } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { PostListRefetchContextProvider } from '~/graphql/hooks/posts/PostListRefetchContext'
import { usePostPublishedInRoomSubscription } from '~/graphql/hooks/posts/postsHooksIndex'
import { SplitPaneContextProvider } from '~/navigation/SplitPane'
import { PostList } from './PostList'
import { PostListRefetchButtonContextProvider } from './PostListRefetchButtonContext'
import { RefreshListButton } from './RefreshListButton'

/** Tells the end of the list that it has come into view. */
function watchEnd() {
  let reach = () => {}
  class Observer {
    constructor(report: (reports: { isIntersecting: boolean }[]) => void) {
      reach = () => report([{ isIntersecting: true }])
    }
    observe() {}
    disconnect() {}
  }
  vi.stubGlobal('IntersectionObserver', Observer)
  return () => act(() => reach())
}

test('news wait for the member while a further page comes, but not while the list opens or is refreshed', async () => {
  const reachEnd = watchEnd()
  const tenant = createTenant()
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

  const asked = vi.spyOn(tenant, 'execute')
  tenant.reply('GetPostList', { delay: 100 })
  reachEnd()
  await expect.poll(() => asked.mock.calls.length).toBe(1)
  rerender(list('first', 1))
  await expect.poll(refresh, { timeout: 10_000 }).toBeTruthy()
  await expect.poll(count).toBe(60)
  expect(asked).toHaveBeenCalledTimes(1)

  rerender(list('second', 1))
  expect([count(), refresh()]).toEqual([30, null])
  rerender(list('second', 2))
  expect(refresh()).toBeNull()
  await expect.poll(() => asked.mock.calls.length).toBe(3)

  const growOn = () => {
    reachEnd()
    return count()
  }
  await expect.poll(growOn).toBe(60)
  rerender(list('second', 3))
  await expect.poll(refresh, { timeout: 10_000 }).toBeTruthy()
  const before = asked.mock.calls.length
  await act(async () => refresh()!.click())
  rerender(list('second', 4)) // the answer under way may not hold these any more
  await expect.poll(() => asked.mock.calls.length).toBe(before + 2)
})

test('a list that was empty says so again only when the server does', async () => {
  const tenant = createTenant()
  const list = (name: string) => <PostList key={name} type="home" searchValue="nowhere to be found" />
  const { rerender } = renderWithTenant(list('first'), { tenant })
  await screen.findByText('No results')
  tenant.reply('GetPostList', { error: 'Out at sea' })
  rerender(list('second'))
  expect(screen.queryByText('No results')).toBeNull()
  await screen.findByRole('button', { name: 'Try again' })
  expect(screen.queryByText('No results')).toBeNull()
})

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

test('one new post of a room costs one request, though the count and its author’s own client tell of it too', async () => {
  const tenant = createTenant()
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
  await expect.poll(() => tenant.events.count('unreadPostCountUpdate')).toBe(1)
  await screen.findAllByRole('button')
  await publishPost(tenant, { roomId: 1, title: 'Fair winds' })
  await screen.findByText('Fair winds')
  await expect.poll(() => asked('GetCountForRoom')).toBe(1)
  const wait = () => act(() => new Promise((done) => setTimeout(done, 500)))
  await wait()
  expect(asked('GetPostList')).toBe(2)

  await publishPost(tenant, { userId: 1, roomId: 1, title: 'Own words' })
  screen.getByRole('button', { name: 'Published' }).click()
  await screen.findByText('Own words')
  await wait()
  expect(asked('GetPostList')).toBe(3)
})

test('what is marked as read turns so in its place, as does a page that was already on its way', async () => {
  const reachEnd = watchEnd()
  const tenant = createTenant()
  for (const post of tenant.data.posts) Object.assign(post, { userId: 2, views: [] })
  const { execute } = tenant
  let arrive: (() => void) | undefined
  const { container, rerender } = renderWithTenant(<PostList type="home" allRead={0} />, { tenant })
  const count = (state: string) => container.querySelectorAll(`[data-state=${state}]`).length
  await expect.poll(() => count('unread'), { timeout: 10_000 }).toBe(30)

  tenant.execute = async (...request) => {
    const answer = await execute(...request)
    await new Promise<void>((done) => (arrive = done))
    return answer
  }
  reachEnd()
  await expect.poll(() => arrive, { timeout: 10_000 }).toBeTruthy()
  rerender(<PostList type="home" allRead={1} />)
  await expect.poll(() => [count('read'), count('unread')], { timeout: 10_000 }).toEqual([30, 0])
  await act(async () => arrive!())
  await expect.poll(() => [count('read'), count('unread')], { timeout: 10_000 }).toEqual([60, 0])
})
