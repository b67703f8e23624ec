/*
 * Shows the number of a post's comments on a button and leads from there to the comment form. The
 * number comes in as a prop, while the store is asked for a draft only when the button is pressed,
 * so the choice between moving the draft and scrolling rests on what holds at that moment.
 */
import { faComment } from '@fortawesome/free-solid-svg-icons/faComment'
import { Button } from 'kits/buttons/buttonIndex'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { usePostCommentsStore } from '~/graphql/hooks/posts/postsHooksIndex'
import { useCommentsNavigation } from '../Comments/CommentsNavigationContext'
import { useCommentWriting } from '../Comments/GlobalCommentContext'

interface CommentsButtonProps {
  totalComments?: number | null
}

/** Counts the comments, and takes the member to where they write one. A draft among the replies moves there. */
export function CommentsButton({ totalComments }: CommentsButtonProps) {
  const { scrollIntoView } = useCommentsNavigation()
  const comments = usePostCommentsStore()
  const writing = useCommentWriting()
  const write = () => {
    if (comments.get().hasDraft) writing.moveDraft(0)
    else scrollIntoView()
  }
  // A missing total counts as 0 in this phrase, but the phrase is left out then: a falsy total
  // shows the word "Comment", which also names the button. A total of 3 shows "3" and is read out
  // as "3 comments".
  const count = useTranslate({
    id: 'smart_comments',
    defaultText: '%{smart_count} comment |||| %{smart_count} comments',
    extraProps: { smart_count: totalComments ?? 0 },
  })
  return (
    <Button
      width="auto"
      leftIcon={faComment}
      text={totalComments || <Translate id="comment" defaultText="Comment" />}
      aria-label={totalComments ? count : undefined}
      onClick={write}
    />
  )
}
