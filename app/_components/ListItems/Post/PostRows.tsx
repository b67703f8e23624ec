/*
 * Draws the posts of a list as gliding rows and tells each whether it is read and selected. A post
 * counts as read by its own record or by having been opened here, which shows before the record
 * changes. The function from `useOpenPost` is shared by all rows and stays the same, so a click
 * doesn't draw the whole list.
 */
import { useRouteParams } from 'kits/router/Switch'
import type { ListedPost } from '~/graphql/gql/src/posts/fragments/postListFields'
import { useLocalReadPostContext } from '~/navigation/LocalReadPostContext'
import { GlidingRows } from '../GlidingRows'
import { PostItem } from './PostItem'
import { useOpenPost } from './useOpenPost'

export interface PostRowsProps {
  /** The cached records: rows whose record is the same are not drawn again. */
  posts: readonly ListedPost[]
  /**
   * Left out, it reaches the row as undefined, and the row's default of true applies.
   */
  clickable?: boolean
}

/** The posts of a list, without deleted ones. */
export function PostRows({ posts, clickable }: PostRowsProps) {
  // Without a post in the address this is NaN, which equals no id, so no row is selected.
  const openId = Number(useRouteParams().postId)
  const readPosts = useLocalReadPostContext()
  const openPost = useOpenPost()
  // Ids and rows both come from this filtered list and therefore agree in number and order.
  const shown = posts.filter(({ deleted }) => !deleted)
  return (
    <GlidingRows ids={shown.map(({ id }) => id)}>
      {shown.map((post) => (
        <PostItem
          key={post.id}
          post={post}
          read={!!post.read || !!readPosts?.isPostRead(post.id)}
          selected={post.id === openId}
          clickable={clickable}
          onOpen={openPost}
        />
      ))}
    </GlidingRows>
  )
}
