import { styled } from 'kits/settings-theme/themeIndex'
import { MaxWidthContainer } from '../PostDetails/MaxWidthContainer'
import { AddNewComment } from './AddNewComment'
import { ModeTypes } from './createDesk'
import { useCommentMode } from './useCommentMode'

const Area = styled('div')(({ theme }) => ({ padding: '0.5rem', background: theme.color.neutral[50] }))

/** The composer below the comment that is answered. */
export function AddNewSubComment({ commentId }: { commentId: number }) {
  const mode = useCommentMode(commentId)
  return (
    mode === ModeTypes.add && (
      <Area>
        <MaxWidthContainer>
          <AddNewComment inner />
        </MaxWidthContainer>
      </Area>
    )
  )
}
