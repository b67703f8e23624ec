import { faComment } from '@fortawesome/free-solid-svg-icons/faComment'
import { Button } from 'kits/buttons/buttonIndex'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useCommentsNavigation } from '../Comments/CommentsNavigationContext'

interface CommentsButtonProps {
  totalComments?: number | null
}

/** Counts the comments, and takes the member to where they write one. */
export function CommentsButton({ totalComments }: CommentsButtonProps) {
  const { scrollIntoView } = useCommentsNavigation()
  const count = useTranslate({
    id: 'smart_comments',
    defaultText: '%{smart_count} comment |||| %{smart_count} comments',
    extraProps: { smart_count: totalComments ?? 0 },
  })
  return (
    <Button
      type="button"
      width="auto"
      leftIcon={faComment}
      text={totalComments || <Translate id="comment" defaultText="Comment" />}
      aria-label={totalComments ? count : undefined}
      onClick={scrollIntoView}
    />
  )
}
