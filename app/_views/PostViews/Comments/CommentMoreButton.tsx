import { faFlag } from '@fortawesome/free-solid-svg-icons/faFlag'
import { faPencil } from '@fortawesome/free-solid-svg-icons/faPencil'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { MoreButton } from '~/_components/Buttons'
import { useTranslation } from '~/_translate/TranslationContext'
import type { CommentNode } from '~/graphql/hooks/posts/postsHooksIndex'
import { useCommentRights } from './CommentRights'
import { ModeTypes } from './createDesk'
import { useCommentWriting } from './GlobalCommentContext'
import { useDeleteComment } from './useDeleteComment'
import { useReportComment } from './useReportComment'

function useCommentMoreButtonItems(comment: CommentNode) {
  const writing = useCommentWriting()
  const { translate } = useTranslation()
  const { openDeleteCommentModal } = useDeleteComment({ comment })
  const { reportComment } = useReportComment({ comment })
  const { canReport } = useCommentRights()

  const remove = {
    id: 'deleteComment',
    label: translate('delete_comment'),
    icon: faTrash,
    onClick: openDeleteCommentModal,
  }
  if (comment.draft) return [remove]
  const edit = {
    id: 'reportComment', // the tenants' show/hide rules know this entry and the last one so
    label: translate('edit_comment'),
    icon: faPencil,
    onClick: () => writing.setCommentMode(comment.id, ModeTypes.edit),
  }
  const report = { id: 'editComment', label: translate('report_comment'), icon: faFlag, onClick: reportComment }
  return canReport ? [edit, remove, report] : [edit, remove]
}

const Menu = ({ comment }: { comment: CommentNode }) => <MoreButton items={useCommentMoreButtonItems(comment)} />

/** What authors and administrators can do with a comment. */
export function CommentMoreButton({ comment }: { comment: CommentNode }) {
  const { userId, isRoomAdmin, isPostGone } = useCommentRights()
  return !isPostGone && (isRoomAdmin || comment.user?.id === userId) && <Menu comment={comment} />
}
