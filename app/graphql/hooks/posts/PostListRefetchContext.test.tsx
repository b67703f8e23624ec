import { act } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { UnreadNotificationsContextProvider } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { PostListRefetchContextProvider, usePostListRefetchContext } from './PostListRefetchContext'

const said: NonNullable<ReturnType<typeof usePostListRefetchContext>>[] = []
const Reader = () => said.push(usePostListRefetchContext()!)

test('a list that was loaded is out of date once its posts or its unread count have changed', async () => {
  const tenant = createTenant()
  const counts = { l1: 3, l2: 1 }
  tenant.data.unreadCounts[1] = counts
  const { sent } = renderWithTenant(
    <UnreadNotificationsContextProvider>
      <PostListRefetchContextProvider>
        <Reader />
      </PostListRefetchContextProvider>
    </UnreadNotificationsContextProvider>,
    { tenant },
  )
  const statusOf = (key: string) => said.at(-1)!.getPostListRefetchStatus({ key })
  const mark = (shouldRefetch: boolean, ...keys: string[]) =>
    act(() => said.at(-1)!.setShouldRefetchPostList(keys.map((key) => ({ key, shouldRefetch }))))

  mark(true, 'home')
  expect(statusOf('home'), 'never loaded').toBeUndefined()
  mark(false, 'home', 'rooms-2')
  const timestamp = expect.any(Number)
  expect(statusOf('home')).toEqual({ key: 'home', shouldRefetch: false, timestamp })

  await expect.poll(() => tenant.events.count('unreadPostCountUpdate')).toBe(1)
  await expect.poll(() => sent.some((operation) => 'GetAllMyUnreadNotifications' in operation)).toBe(true)
  counts.l2++
  tenant.events.publish('unreadPostCountUpdate', { appId: 7, userId: 1, action: 'new', roomId: 2 })
  const stale = { shouldRefetch: true, softRefetch: true, timestamp }
  await expect.poll(() => statusOf('rooms-2')).toEqual({ key: 'rooms-2', ...stale })
  expect(statusOf('home')).toEqual({ key: 'home', ...stale })
  mark(true, 'home')
  expect(statusOf('home')).toEqual({ key: 'home', shouldRefetch: true })
})
