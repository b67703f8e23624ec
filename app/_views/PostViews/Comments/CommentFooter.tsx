import { screenOnly, styled } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import {
  type CommentNode,
  useCommentLikes,
  useCommentViewsAndUnreads,
  useCommentViewsCount,
  useLikeComment,
  useUnlikeComment,
} from '~/graphql/hooks/posts/postsHooksIndex'
import {
  LikesWidget,
  LikesWidgetContextProvider,
  toViewsCount,
  ViewsWidget,
  ViewsWidgetContextProvider,
} from '../widgets'
import { useCommentRights } from './CommentRights'
import { ModeTypes } from './createDesk'
import { NewCommentButton } from './NewCommentButton'
import { useCommentMode } from './useCommentMode'

const Row = styled('footer')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'flex-end',
  gap: '0.5rem',
  ...screenOnly,
})

function CommentViewsWidget({ comment: { id, postId, createdTimestamp } }: { comment: CommentNode }) {
  const count = toViewsCount(
    useCommentViewsCount({ commentId: id, postId: postId ?? 0, createdTimestamp: createdTimestamp ?? 0 }),
  )
  return (
    <ViewsWidgetContextProvider viewsCount={count}>
      <ViewsWidget id={id} useViewsUnreadsHook={useCommentViewsAndUnreads} />
    </ViewsWidgetContextProvider>
  )
}

function CommentLikesWidget({ comment: { id, likedByMe, totalLikes } }: { comment: CommentNode }) {
  const roomId = usePostContextState((post) => post.state.roomId)
  const { likeComment, loading: isLiking } = useLikeComment({ id })
  const { unlikeComment, loading: isUnliking } = useUnlikeComment({ id })
  return (
    <LikesWidgetContextProvider totalLikes={totalLikes ?? 0}>
      <LikesWidget
        id={id}
        toggleLike={likedByMe ? unlikeComment : likeComment}
        likedByMe={likedByMe}
        useLikesHook={useCommentLikes}
        loading={isLiking || isUnliking}
        roomId={roomId}
      />
    </LikesWidgetContextProvider>
  )
}

/** Who has read and liked the comment, and the way to answer it. */
export function CommentFooter({ comment }: { comment: CommentNode }) {
  const canAnswer = usePostContextState(({ saved }) => !saved?.prohibitComments && !saved?.archived)
  const mode = useCommentMode(comment.id)
  const { isPostGone } = useCommentRights()
  if (mode === ModeTypes.edit || comment.draft || isPostGone) return null
  return (
    <Row>
      <ShowHideWrapper id="views-widget">
        <CommentViewsWidget comment={comment} />
      </ShowHideWrapper>
      <CommentLikesWidget comment={comment} />
      {canAnswer && <NewCommentButton comment={comment} />}
    </Row>
  )
}
