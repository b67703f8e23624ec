/*
 * Turns mixed search results into one list of rows. Each result first gets its kind and a key,
 * unknown kinds drop out, and the array that remains supplies both the ids for `GlidingRows` and
 * the rows themselves, so the two stay in step. The post or member whose id stands in the route is
 * marked as selected.
 */
import { useRouteParams } from 'kits/router/Switch'
import type { ListedPost } from '~/graphql/gql/src/posts/fragments/postListFields'
import { useLocalReadPostContext } from '~/navigation/LocalReadPostContext'
import { getListItemType, type ListedResult } from '~/types/listedResult'
import { GlidingRows } from './GlidingRows'
import { FoundPostItem, useOpenPost } from './Post/postItemIndex'
import { RoomItem } from './Room/RoomItem'
import { useOpenRoom } from './Room/useOpenRoom'
import type { ListedUser } from './User/ListedUser'
import { UserItem } from './User/UserItem'
import { useOpenMember } from './User/useOpenMember'

const kinds = ['post', 'user', 'room']

/** What a search has found, in its order: posts, members and rooms. Other kinds are left out. */
export function ResultRows({ results }: { results: readonly ListedResult[] }) {
  const { postId, userId } = useRouteParams()
  const readPosts = useLocalReadPostContext()
  const openPost = useOpenPost()
  const openMember = useOpenMember()
  const openRoom = useOpenRoom()

  // The kind goes into the key because ids of different kinds may coincide: post 7 and member 7
  // become `post-7` and `user-7`.
  const rows = results
    .map((result) => ({ result, kind: getListItemType(result), key: `${getListItemType(result)}-${result.id}` }))
    .filter(({ kind }) => kinds.includes(kind))
  return (
    <GlidingRows ids={rows.map(({ key }) => key)}>
      {rows.map(({ result, kind, key }) => {
        if (kind === 'room') return <RoomItem key={key} room={result} onOpen={openRoom} />
        if (kind === 'user') {
          const user = result as ListedUser
          return <UserItem key={key} user={user} selected={`${user.id}` === userId} onOpen={openMember} />
        }
        // Only posts get this far: the filter let three kinds through, and two have returned
        // above.
        const post = result as unknown as ListedPost
        return (
          <FoundPostItem
            key={key}
            post={post}
            read={!!post.read || !!readPosts?.isPostRead(post.id)}
            selected={`${post.id}` === postId}
            onOpen={openPost}
          />
        )
      })}
    </GlidingRows>
  )
}
