/*
 * Puts together the section with the comments that exist and, below them, either the composer for
 * a new one or a notice that comments are turned off. The post's state comes from the post
 * context, what is being written from the comment context, and whether a draft stands in the
 * thread from the comments themselves.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { usePostComments } from '~/graphql/hooks/posts/postsHooksIndex'
import { AddNewComment } from './AddNewComment'
import { isClosed } from './commentAccess'
import { hasContent } from './commentContent'
import { ExistingComments } from './ExistingComments'
import { useGlobalCommentContext } from './GlobalCommentContext'

const Column = styled('section')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', marginTop: '0.5rem' })
const Notice = styled(T6)(({ theme }) => ({ padding: '1rem', color: theme.color.neutral[500], textAlign: 'center' }))

/** The conversation below the open post. It makes way while the post is edited. */
export function PostComments() {
  const { postId, totalComments, isShown, isProhibited, isArchived } = usePostContextState(
    ({ mode, saved, isScheduledPost }) => ({
      postId: saved?.id,
      totalComments: saved?.totalComments ?? 0,
      isShown: mode === ModeTypes.view && !isScheduledPost,
      isProhibited: !!saved?.prohibitComments,
      isArchived: !!saved?.archived,
    }),
  )
  /** What somebody was writing when the post closed stays. */
  const isComposerWanted = useGlobalCommentContext(
    ({ activeCommentId, access, content, hasPendingUploads, isKept }) =>
      activeCommentId === null && (!isClosed(access) || hasContent(content) || hasPendingUploads || isKept),
  )
  const hasDraft = usePostComments((comments) => comments.hasDraft)
  const label = useTranslate({ id: 'comments', defaultText: 'Comments' })
  // This has to come after the hooks, which React needs to run in the same order at each render.
  if (!postId || !isShown) return null
  // A draft within the thread keeps the composer away. On a post closed for comments, unsent text
  // without such a draft still shows the composer, and the notice gives way to it.
  const hasComposer = isComposerWanted && !hasDraft
  return (
    <ErrorBoundary>
      <Column aria-label={label}>
        <ExistingComments postId={postId} expected={totalComments} />
        {hasComposer && <AddNewComment />}
        {isProhibited && !isArchived && !hasComposer && (
          <Notice>
            <Translate id="comments_turned_off" />
          </Notice>
        )}
      </Column>
    </ErrorBoundary>
  )
}
