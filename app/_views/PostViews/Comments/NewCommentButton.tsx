import { faComment } from '@fortawesome/free-solid-svg-icons/faComment'
import { faReply } from '@fortawesome/free-solid-svg-icons/faReply'
import { Button } from 'kits/buttons/buttonIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { type CommentNode, usePostCommentsStore } from '~/graphql/hooks/posts/postsHooksIndex'
import { ModeTypes } from './createCommentWriting'
import { useCommentWriting } from './GlobalCommentContext'

/** Answers a comment. A draft that stands elsewhere in the thread moves there. */
export function NewCommentButton({ comment: { id, comments, subCommentCount, user } }: { comment: CommentNode }) {
  const writing = useCommentWriting()
  const thread = usePostCommentsStore()
  const label = useTranslate({ id: 'comment' })
  const count = subCommentCount || comments?.filter(({ draft }) => !draft).length
  const text = count || `Reply to ${user?.displayName?.split(' ')[0] ?? ''}`
  return (
    <Button
      type="button"
      width="auto"
      leftIcon={comments ? faComment : faReply}
      text={text}
      aria-label={`${label}: ${text}`}
      onClick={() => {
        if (thread.get().hasDraft) writing.moveDraft(id)
        else writing.setCommentMode(id, ModeTypes.add)
      }}
    />
  )
}
