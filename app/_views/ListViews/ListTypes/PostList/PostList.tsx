import { useApolloClient } from '@apollo/client/react'
import { useHistory } from 'kits/router/AppRouter'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { type ComponentProps, useEffect, useMemo, useRef } from 'react'
import { PostRows } from '~/_components/ListItems/Post/postItemIndex'
import { PagedList } from '~/_components/PagedList/PagedList'
import { useScrollContext } from '~/_components/ScrollAdjustableTabHeader'
import { useInterval } from '~/_helpers/useInterval'
import { useAllUnreadNotificationCounts } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { getPostListKey, usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { readHighlightsAgain } from '~/graphql/hooks/posts/query/readHighlightsAgain'
import { type PostListArguments, postListKey, usePostList } from '~/graphql/hooks/posts/query/usePostList'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { useRequestedRefetch } from '~/navigation/SplitPane'
import { HomefeedHighlights } from './HomefeedHighlights'
import { NoPosts } from './NoPosts'
import { usePostListRefetchButtonContext } from './PostListRefetchButtonContext'
import { UpdatedListLabel } from './UpdatedListLabel'
import { useAllRead } from './useAllRead'
import { useKeyPressNavigation } from './useKeyPressNavigation'
import { useMissedPosts } from './useMissedPosts'

interface PostListProps
  extends PostListArguments,
    Partial<Pick<ComponentProps<typeof PagedList>, 'padded' | 'whenEmpty'>> {
  /** All posts show: a change of the unread count is then a reason to load them anew. */
  showUnreadToggle?: boolean
  /** Changes with each event that the list is about. */
  reloads?: number
  /** Changes each time that the member has marked all of the list as read. */
  allRead?: number
}

/**
 * Every feed of posts. News load the first page anew; who has scrolled past it decides when, since nothing may move under
 * the eyes.
 */
export function PostList({
  padded,
  whenEmpty: given,
  showUnreadToggle = false,
  reloads,
  allRead,
  ...wanted
}: PostListProps) {
  const { type, id, searchValue, showUnread, folderValue } = wanted
  // Who opens a room or a list that doesn't come has nothing to stay for. The home feed is where all others lead to.
  const leadsHome = type !== 'home'
  const { postList, homefeedHighlights, unreadCount, page, ...query } = usePostList(wanted, 'cache-and-network')
  const { refetch, refetchHeld, error, isOpening, loadingRefetch, loadingFetchMore } = query
  const isOfScheduled = type === 'scheduledPostDrafts'
  const posts = useMemo(
    () => postList?.filter(({ deleted, scheduledDraft }) => !deleted && !(isOfScheduled && scheduledDraft === false)),
    [postList, isOfScheduled],
  )
  useKeyPressNavigation({ postList: posts })

  const { setRefetchListAction, cancelRefetchList } = usePostListRefetchButtonContext() ?? {}
  const { scrollToTop } = useScrollContext()
  const isFirstPage = page <= 1
  // Who opens or refreshes a list is about to see its first page alone; who waits for the second has read the first.
  const isAtStart = isOpening || loadingRefetch || (isFirstPage && !loadingFetchMore)
  const load = () => void refetch().then(cancelRefetchList, () => {}) // told by `error`
  const listKey = postListKey(wanted)
  const { unreadCounts } = useAllUnreadNotificationCounts()
  const handleStale = (isSoft: boolean) => {
    // The count changes with each new post too: by then the list knows of it, or is about to.
    const countKey = Object.keys(unreadCounts).find((key) => getPostListKey(key) === listKey) ?? ''
    const isKnown = loadingRefetch || unreadCounts[countKey] === unreadCount
    if (isSoft && (isKnown || !isAtStart || !showUnreadToggle || showUnread)) return
    if (isAtStart) load()
    else setRefetchListAction?.(() => refetch().then(scrollToTop))
  }
  const tellStale = useListReloads({ reloads, listKey }, handleStale)
  const client = useApolloClient()
  useRequestedRefetch(() => {
    tellStale()
    if (!isAtStart) readHighlightsAgain(client) // the rows wait for who reads on, and the numbers above them needn't
  })
  const lists = usePostListRefetchContext()
  const noteRead = () => lists?.setShouldRefetchPostList([{ key: listKey, shouldRefetch: false }])
  const readQuietly = () => void refetchHeld({ isQuiet: true }).then(noteRead, () => {})
  useInterval(readQuietly, isOfScheduled ? 60_000 : null) // no news tell that one has come out
  useAllRead({ allRead, posts, loading: query.loading, onRead: showUnread ? tellStale : undefined })
  const isWholeFeed = type === 'home' && !searchValue
  useMissedPosts(isWholeFeed && !query.loading ? unreadCount : undefined, tellStale)
  useEffect(() => {
    if (isFirstPage) cancelRefetchList?.()
  }, [isFirstPage, cancelRefetchList])
  useEffect(() => cancelRefetchList, [cancelRefetchList]) // nobody else can run it

  const history = useHistory()
  const { enqueueError } = useErrorSnackbar()
  const wasShown = useRef(false)
  useEffect(() => {
    if (postList) wasShown.current = true
    else if (error && !wasShown.current && leadsHome) {
      enqueueError(error)
      history.push('/')
    }
  }, [postList, error, leadsHome, enqueueError, history])

  const whenEmpty = given ?? <NoPosts {...wanted} />
  return (
    <PagedList
      key={listKey} // another room or type is no filter
      {...query}
      entries={posts}
      filter={{ searchValue, showUnread, folderValue }}
      loadingId="loading_posts"
      isPullable
      {...{ padded, whenEmpty }}
    >
      {type === 'home' && <HomefeedHighlights highlights={homefeedHighlights} posts={posts ?? []} />}
      <UpdatedListLabel type={type} roomId={id} />
      <PostRows posts={posts ?? []} />
    </PagedList>
  )
}
