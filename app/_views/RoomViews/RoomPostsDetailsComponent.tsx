import { Loader } from 'kits/loaders/loaderIndex'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useRoomPostListContext } from '~/_views/ListViews/Context/RoomPostListContext'
import { PostDetailsComponent } from '~/_views/PostViews/PostDetails/PostDetailsComponent'
import { usePostRouting } from '~/_views/PostViews/usePostRouting'
import { usePost } from '~/graphql/hooks/posts/query/usePost'
import { useRoomDashboardRouting } from './useRoomDashboardRouting'
import { useRoomMemberRouting } from './useRoomMemberRouting'
import { WrongRoomPostDetails } from './WrongRoomPostDetails'

const RoomTitle = styled(T3)({ padding: '1.5rem', overflowWrap: 'anywhere' })

/** Beside the room's list: the post or the member of the address, else a page of the room. */
export function RoomPostsDetailsComponent() {
  const { isValidPostId, postId, roomId } = usePostRouting()
  const { data: post, loading } = usePost({ postId })
  const { isValidMemberId } = useRoomMemberRouting()
  const { isValidPage } = useRoomDashboardRouting()
  const { roomName } = useRoomPostListContext()

  if (isValidPostId) {
    const postRoomId = post?.room?.id
    if (postRoomId === roomId) return <PostDetailsComponent />
    if (loading) return <Loader size={30} isRelative text={<Translate id="loading_post" />} />
    if (post && !post.deleted) return <WrongRoomPostDetails post={post} />
    if (!postRoomId) return <PostDetailsComponent /> // tells why there is none
  }
  return (isValidMemberId || isValidPage) && <RoomTitle as="h2">{roomName}</RoomTitle>
}
