import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { useRoomPostListContext } from '~/_views/ListViews/Context/RoomPostListContext'
import { PostDetailsComponent } from '~/_views/PostViews/PostDetails/PostDetailsComponent'
import { usePostRouting } from '~/_views/PostViews/usePostRouting'
import { usePost } from '~/graphql/hooks/posts/query/usePost'
import { useHasMoved } from './useHasMoved'
import { useRoomDashboardRouting } from './useRoomDashboardRouting'
import { useRoomMemberRouting } from './useRoomMemberRouting'
import { WrongRoomPostDetails } from './WrongRoomPostDetails'

const RoomTitle = styled(T3)({ padding: '1.5rem', overflowWrap: 'anywhere' })

/** Beside the room's list: the post or the member of the address, else a page of the room. */
export function RoomPostsDetailsComponent() {
  const { isValidPostId, postId, roomId } = usePostRouting()
  const { data } = usePost({ postId })
  const post = data && !('cached' in data) ? data : undefined // only the post itself can tell that it has moved
  const hasMoved = useHasMoved(post, post?.room?.id === roomId)
  const { isValidMemberId } = useRoomMemberRouting()
  const { isValidPage } = useRoomDashboardRouting()
  const { roomName } = useRoomPostListContext()

  if (isValidPostId) {
    if (!post || !hasMoved) return <PostDetailsComponent />
    if (!post.deleted) return <WrongRoomPostDetails post={post} />
  }
  return (isValidMemberId || isValidPage) && <RoomTitle as="h2">{roomName}</RoomTitle>
}
