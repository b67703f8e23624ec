import { useOnChange } from 'kits/react-tools/useOnChange'
import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react'
import { useAllUnreadNotificationCounts } from '~/graphql/hooks/notifications/UnreadNotificationsContext'

interface PostListStatus {
  key: string
  /** The list is out of date. */
  shouldRefetch: boolean
  /** New posts alone are the reason: the list may wait for a better moment. */
  softRefetch?: boolean
  /** When the list was last loaded, in Unix seconds. */
  timestamp?: number
}
type Statuses = Record<string, PostListStatus>

interface PostListRefetch {
  /** In their order. A list that has never been loaded can't be out of date. */
  setShouldRefetchPostList: (changes: Pick<PostListStatus, 'key' | 'shouldRefetch'>[]) => void
  getPostListRefetchStatus: (list: { key: string }) => PostListStatus | undefined
}
export const PostListRefetchContext = createContext<PostListRefetch | null>(null)

/** The list that an unread count belongs to. */
export function getPostListKey(countKey: string) {
  if (countKey === 'vh') return 'home'
  if (countKey === 'vpp') return 'privatePosts'
  return countKey.startsWith('l') ? `rooms-${countKey.slice(1)}` : undefined
}

const change = (statuses: Statuses, { key, shouldRefetch }: Pick<PostListStatus, 'key' | 'shouldRefetch'>) => {
  if (!shouldRefetch) return { ...statuses, [key]: { key, shouldRefetch, timestamp: Math.floor(Date.now() / 1000) } }
  return statuses[key] ? { ...statuses, [key]: { key, shouldRefetch } } : statuses
}

/** Knows which lists of posts are out of date, since the member changed a post of theirs or others have written. */
export function PostListRefetchContextProvider({ children }: { children: ReactNode }) {
  const { unreadCounts } = useAllUnreadNotificationCounts()
  const [statuses, setStatuses] = useState<Statuses>({})
  useOnChange(unreadCounts, (counts, before) => {
    const keys = Object.keys(counts).filter((key) => key in before && before[key] !== counts[key])
    setStatuses((held) => {
      const changed = keys.flatMap((key) => held[getPostListKey(key) ?? ''] ?? [])
      const stale = changed.map((status) => [status.key, { ...status, shouldRefetch: true, softRefetch: true }])
      return stale.length ? { ...held, ...Object.fromEntries(stale) } : held
    })
  })

  const setShouldRefetchPostList = useCallback<PostListRefetch['setShouldRefetchPostList']>(
    (changes) => setStatuses((held) => changes.reduce(change, held)),
    [],
  )
  const value = useMemo(
    () => ({ setShouldRefetchPostList, getPostListRefetchStatus: ({ key }: { key: string }) => statuses[key] }),
    [setShouldRefetchPostList, statuses],
  )
  return <PostListRefetchContext value={value}>{children}</PostListRefetchContext>
}

/** Null outside the signed-in frame. */
export const usePostListRefetchContext = () => useContext(PostListRefetchContext)
