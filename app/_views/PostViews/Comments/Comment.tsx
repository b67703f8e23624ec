import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { cardShadow, styled, T6 } from 'kits/settings-theme/themeIndex'
import { memo, useMemo, useRef } from 'react'
import { CommentContext } from '~/_components/Post/CommentContext'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { Translate } from '~/_translate/Translate'
import type { CommentNode } from '~/graphql/hooks/posts/postsHooksIndex'
import { MaxWidthContainer } from '../PostDetails/MaxWidthContainer'
import { PostTimestamps } from '../PostHeader/PostTimestamps'
import { UserDisplayName } from '../PostHeader/UserDisplayName'
import { AddNewSubComment } from './AddNewSubComment'
import { CommentContent } from './CommentContent'
import { CommentFooter } from './CommentFooter'
import { CommentMoreButton } from './CommentMoreButton'
import { CommentProfileIcon } from './CommentProfileIcon'
import { countReplies } from './countReplies'
import { LoadPreviousComments } from './LoadPreviousComments'
import { SubCommentList } from './SubCommentList'
import { useKeptPlace } from './useKeptPlace'

/** From here on replies follow their comment instead of standing within it. */
const FLATTEN_SUB_COMMENTS_DEPTH = 2

const Card = styled('article')<{ inner: boolean }>(({ theme, inner }) => ({
  paddingTop: '1rem',
  borderRadius: theme.shape.borderRadius,
  background: theme.color.white,
  color: theme.color.neutral[600],
  boxShadow: cardShadow(theme),
  overflowWrap: 'anywhere',
  ...(inner && { boxSizing: 'border-box', width: '100%', maxWidth: '37.5rem', margin: '0 auto' }),
  '&:focus-visible': theme.focusVisible,
}))
const Column = styled(MaxWidthContainer)({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  boxSizing: 'border-box',
  maxWidth: '39.5rem', // less the padding as wide as the post above
  padding: '0 1rem 1rem',
})
const Header = styled('header')({ display: 'flex', alignItems: 'flex-start', gap: '0.5rem' })
const Names = styled('div')({ flexGrow: 1, minWidth: 0 })
const Replies = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  padding: '0.5rem',
  background: theme.color.neutral[50],
}))
const Deleted = styled(T6)(({ theme }) => ({ color: theme.color.neutral[500], textAlign: 'center' }))

interface CommentProps {
  comment: CommentNode
  /** It is a reply. */
  inner?: boolean
  depth?: number
}

/** One comment with its replies. */
export const Comment = memo(function Comment({ comment, inner = false, depth = 0 }: CommentProps) {
  const isArchived = usePostContextState(({ saved }) => !!saved?.archived)
  const context = useMemo(() => ({ saved: comment }), [comment])
  const card = useRef<HTMLElement>(null)
  useKeptPlace(comment.id, card)

  const { id, comments, hasMore, deleted, user, createdTimestamp, editedTimestamp } = comment
  const { loaded, all } = countReplies(comment)
  const hasReplies = all > 0 || !!comments
  const replies = hasReplies && (
    <SubCommentList commentId={id} loadedCount={loaded} subCommentCount={all}>
      {comments?.map((reply) => (
        <Comment key={reply.id} comment={reply} inner depth={depth + 1} />
      ))}
    </SubCommentList>
  )
  const isFlat = depth >= FLATTEN_SUB_COMMENTS_DEPTH
  return (
    <ErrorBoundary>
      <CommentContext value={context}>
        <Card ref={card} inner={inner} tabIndex={-1} data-keeps-focus>
          <Column>
            {deleted ? (
              <Deleted>
                <Translate id="deleted_comment" />
              </Deleted>
            ) : (
              <>
                <Header>
                  <CommentProfileIcon comment={comment} inner={inner} />
                  <Names>
                    {user && <UserDisplayName user={user} />}
                    <PostTimestamps createdTimestamp={createdTimestamp} editedTimestamp={editedTimestamp} />
                  </Names>
                  {!isArchived && <CommentMoreButton comment={comment} />}
                </Header>
                <CommentContent comment={comment} />
                <CommentFooter comment={comment} />
              </>
            )}
          </Column>
          {!isFlat && (
            <>
              {hasReplies && (
                <Replies>
                  {hasMore && <LoadPreviousComments commentId={id} />}
                  {replies}
                </Replies>
              )}
              <AddNewSubComment commentId={id} />
            </>
          )}
        </Card>
        {isFlat && (
          <>
            {replies}
            <AddNewSubComment commentId={id} />
          </>
        )}
      </CommentContext>
    </ErrorBoundary>
  )
})
