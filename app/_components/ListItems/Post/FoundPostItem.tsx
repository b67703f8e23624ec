import { useFragment } from '@apollo/client/react'
import { memo, useMemo } from 'react'
import { type ListedPost, POST_LIST_FIELDS } from '~/graphql/gql/src/posts/fragments/postListFields'
import { useIsCurrent } from '~/graphql/hooks/posts/query/currentPosts'
import { PostItem, type PostItemProps } from './PostItem'

/** The results whose post has been opened since they came. Each search brings others. */
const opened = new WeakSet<ListedPost>()

/** An open post is read without its room's icon and the time of its last comment: those in the cache may be old. */
function bringUpToDate(found: ListedPost, known: Partial<ListedPost>): ListedPost {
  const room = known.room ?? found.room
  return {
    ...found,
    ...known,
    room: room && { ...room, svgIcon: room.id === found.room?.id ? found.room.svgIcon : room.svgIcon },
    lastCommentTimestamp: Math.max(found.lastCommentTimestamp ?? 0, known.lastCommentTimestamp ?? 0),
  }
}

/**
 * The row of a post that a search has found. It stays as it was found until the post is opened, and shows from then on what
 * the cache knows of it.
 */
export const FoundPostItem = memo(function FoundPostItem({ post: found, ...row }: PostItemProps) {
  if (useIsCurrent(found.id)) opened.add(found)
  const isOpened = opened.has(found)
  const { data: known } = useFragment({
    fragment: POST_LIST_FIELDS,
    from: isOpened ? { __typename: 'Post', id: found.id } : null,
  })
  const post = useMemo(
    () => (isOpened ? bringUpToDate(found, known as Partial<ListedPost>) : found),
    [isOpened, found, known],
  )
  return <PostItem {...row} post={post} read={row.read || !!post.read} />
})
