/*
 * Shows one kind of post list under a title that changes size with the header. The type runs
 * through both halves: it picks the title above, and the posts and controls below. Private posts
 * alone get a text filter, an unread toggle and a context menu on the title.
 * ScrollAdjustableTabHeader is handed both halves as elements, and the title reads from the scroll
 * context whether the header is open.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { type MouseEvent, useState } from 'react'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { ScrollAdjustableTabHeader, useScrollContext } from '~/_components/ScrollAdjustableTabHeader'
import { useHandleReindex } from '~/_helpers/hooks/useHandleReindex'
import { Translate } from '~/_translate/Translate'
import type { PostListType } from '~/graphql/hooks/posts/query/usePostList'
import { ListContent } from './ListContent'
import { PostList } from './PostList/PostList'

/**
 * A type without an entry gets the translated title for all posts, so a new one needs a name here
 * only where that doesn't fit.
 */
const postListNameMap: Partial<Record<PostListType, string>> = {
  bookmarks: 'Bookmarks',
  featuredPosts: 'Featured posts',
  privatePosts: 'Private posts',
  drafts: 'Drafts',
  scheduledPostDrafts: 'Scheduled posts',
}

/**
 * isSmall is meant for the styles alone; passed on, it would reach the h1 as an attribute that
 * React doesn't know.
 */
const Title = styled('h1', { shouldForwardProp: (name) => name !== 'isSmall' })<{ isSmall: boolean }>(
  ({ isSmall }) => ({
    margin: 0,
    padding: '1rem',
    fontWeight: 'bold',
    fontSize: isSmall ? '1.25rem' : '1.5rem',
    lineHeight: isSmall ? '1.5rem' : '2rem',
    transition: 'font-size 0.2s, line-height 0.2s',
    '@media (prefers-reduced-motion: reduce)': { transition: 'none' },
  }),
)

interface ListProps {
  type: PostListType
}

/** Makes way for the list once that is scrolled. */
function TitleComponent({ type }: ListProps) {
  const { isHeaderOpen } = useScrollContext()
  const { handleReindex, reindexTypes } = useHandleReindex()
  // Hung on the title for private posts only; elsewhere the handler is undefined and a right click
  // opens the browser's own menu.
  const offerReindex = (event: MouseEvent) =>
    handleReindex({ event, title: <Translate id="reindex_private_posts" />, type: reindexTypes.privatePosts, id: 0 })
  return (
    <Title isSmall={!isHeaderOpen} onContextMenu={type === 'privatePosts' ? offerReindex : undefined}>
      {postListNameMap[type] ?? <Translate id="all_posts" />}
    </Title>
  )
}

function PostListComponent({ type }: ListProps) {
  // Starts empty with each mount, and stays so for types without the filter, as nothing else sets
  // it.
  const [keyword, setKeyword] = useState('')
  return (
    <ListContent>
      {type === 'privatePosts' && <DebouncedFilter value={keyword} onChange={setKeyword} />}
      <PostList type={type} searchValue={keyword} showUnreadToggle={type === 'privatePosts'} padded />
    </ListContent>
  )
}

/** A titled list of posts, such as the member's bookmarks. */
export const GenericPostList = ({ type }: ListProps) => (
  <ScrollAdjustableTabHeader
    headerComponent={<TitleComponent type={type} />}
    contentComponent={<PostListComponent type={type} />}
  />
)
