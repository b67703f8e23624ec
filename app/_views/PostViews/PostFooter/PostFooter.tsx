/*
 * Lays out the controls under a post that is being read. The post context says which post it is
 * and whether it still waits for its time: a scheduled one gets its own actions, any other one
 * gets views, likes and, unless it is archived or closed to them, comments. In other modes, or
 * while there is only a cached post, nothing is rendered.
 */
import { screenOnly, styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { SpecializedExtraAcknowledge } from '~/plugins/SpecializedExtraAcknowledge/SpecializedExtraAcknowlege'
import { CommentsButton } from './CommentsButton'
import { PostLikesWidget } from './PostLikesWidget'
import { PostViewsWidget } from './PostViewsWidget'
import { ScheduledPostActions } from './ScheduledPostActions'

/** Takes over the focus of "Cancel schedule", which goes when the post comes out. */
const Row = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'flex-end',
  gap: '0.5rem',
  paddingBottom: '0.5rem',
  ...screenOnly,
})

/**
 * The auto margin takes up the free space, so this stays on the left while the rest keeps to the
 * right.
 */
const Start = styled('div')({ marginRight: 'auto' })

interface PostFooterProps {
  /** The post's form: plugins add to posts that have one. */
  saved?: unknown
}

/** The controls at the foot of an open post's card. */
export function PostFooter({ saved }: PostFooterProps) {
  const { isDesktop } = useMobileDesktopMedia()
  // `saved` in here is the post of the context and hides the prop of the same name, which is
  // looked at only further down.
  const { postId, isScheduledPost, totalComments, hasComments } = usePostContextState(
    ({ mode, saved, isScheduledPost }) => ({
      postId: mode === ModeTypes.view && saved && !('cached' in saved) ? saved.id : undefined,
      isScheduledPost,
      totalComments: saved?.totalComments,
      hasComments: !saved?.prohibitComments && !saved?.archived,
    }),
  )
  if (!postId) return null
  if (isScheduledPost)
    return (
      <Row tabIndex={-1}>
        <ScheduledPostActions />
      </Row>
    )
  // The same element type in the same place as above, so React keeps the row's DOM node when the
  // post comes out, and with it the focus that was handed to it.
  return (
    <Row tabIndex={-1}>
      {!!saved && isDesktop && (
        <Start>
          <SpecializedExtraAcknowledge />
        </Start>
      )}
      <PostViewsWidget postId={postId} />
      <PostLikesWidget />
      {hasComments && <CommentsButton totalComments={totalComments} />}
    </Row>
  )
}
