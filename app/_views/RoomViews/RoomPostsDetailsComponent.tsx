import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { Navigate } from 'react-router'
import { LazyUserSettings } from '~/_components/Profile/profileIndex'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { PostDetailsComponent } from '~/_views/PostViews/PostDetails/PostDetailsComponent'
import { usePostRouting } from '~/_views/PostViews/usePostRouting'
import { usePost } from '~/graphql/hooks/posts/query/usePost'
import { routes } from '~/navigation/routes'
import { DashboardPage } from './DashbboardPages/DashboardPage'
import { useHasMoved } from './useHasMoved'
import { useRoomDashboardRouting } from './useRoomDashboardRouting'
import { useRoomMemberRouting } from './useRoomMemberRouting'
import { WrongRoomPostDetails } from './WrongRoomPostDetails'

/** Beside the room's list: the post or the member of the address, else a page of the room. */
export function RoomPostsDetailsComponent() {
  const { isValidPostId, postId, roomId } = usePostRouting()
  const { data } = usePost({ postId })
  const post = data && !('cached' in data) ? data : undefined // only the post itself can tell that it has moved
  const hasMoved = useHasMoved(post, post?.room?.id === roomId)
  const { isValidMemberId, userId } = useRoomMemberRouting()
  const { isValidPage } = useRoomDashboardRouting()
  const { isRoomGone } = useRoomPostListContext()
  useFetchWhenIdle(LazyUserSettings)

  if (isValidPostId) {
    if (!post || !hasMoved) return <PostDetailsComponent />
    if (isRoomGone) return <Navigate replace to={routes.home} />
    if (!post.deleted) return <WrongRoomPostDetails post={post} />
  }
  if (isValidMemberId) return <LazyUserSettings userId={userId!} />
  return isValidPage && <DashboardPage key={roomId} />
}
