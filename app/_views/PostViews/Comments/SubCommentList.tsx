import { TextButton } from 'kits/buttons/TextButton'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { Translate } from '~/_translate/Translate'
import { useFetchMore } from './useFetchMore'

const AtRight = styled('div')(({ theme }) => ({
  display: 'flex',
  justifyContent: 'flex-end',
  padding: '0 1rem',
  color: theme.color.neutral[500],
}))

/** Loads replies that aren't shown yet; `loadMore` beside others that are. */
function LoadAllSubComments({ commentId, loadMore }: { commentId: number; loadMore: boolean }) {
  const { row, fetchMore, loading } = useFetchMore<HTMLDivElement>(commentId)
  return (
    <AtRight ref={row}>
      <TextButton type="button" aria-busy={loading} onClick={fetchMore}>
        <T6>
          <Translate id={loadMore ? 'load_more_replies' : 'load_replies'} />
        </T6>
      </TextButton>
    </AtRight>
  )
}

interface SubCommentListProps {
  commentId: number
  /** How many replies are shown, drafts aside. */
  loadedCount: number
  /** How many there are. */
  subCommentCount: number
  /** The replies that are shown. */
  children?: ReactNode
}

/** The replies to a comment, and the way to the others. */
export const SubCommentList = ({ commentId, loadedCount, subCommentCount, children }: SubCommentListProps) => (
  <>
    {loadedCount < subCommentCount && <LoadAllSubComments commentId={commentId} loadMore={loadedCount > 0} />}
    {children}
  </>
)
