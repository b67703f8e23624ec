/*
 * Connects the general likes widget with the post around. The context supplies the count and
 * whether the member likes the post, which picks the mutation a press will send.
 */
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useLikePost, usePostLikes, useUnlikePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { LikesWidget, LikesWidgetContextProvider } from '../widgets'

/** The likes of the open post. */
export function PostLikesWidget() {
  const { id, likedByMe, totalLikes, roomId } = usePostContextState(({ saved, state }) => ({
    id: saved?.id ?? 0,
    likedByMe: saved?.likedByMe,
    totalLikes: saved?.totalLikes ?? 0,
    roomId: state.roomId,
  }))
  // Both hooks run on every render, whichever mutation is used, and either one under way marks the
  // widget as loading. The 0 only stands in for an absent post.
  const { likePost, loading: isLiking } = useLikePost({ id })
  const { unlikePost, loading: isUnliking } = useUnlikePost({ id })
  return (
    <LikesWidgetContextProvider totalLikes={totalLikes}>
      <LikesWidget
        id={id}
        toggleLike={likedByMe ? unlikePost : likePost}
        likedByMe={likedByMe}
        useLikesHook={usePostLikes}
        loading={isLiking || isUnliking}
        roomId={roomId}
      />
    </LikesWidgetContextProvider>
  )
}
