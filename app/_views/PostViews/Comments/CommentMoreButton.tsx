import { faFlag } from '@fortawesome/free-solid-svg-icons/faFlag'
import { faPencil } from '@fortawesome/free-solid-svg-icons/faPencil'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { MoreButton } from '~/_components/Buttons'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useTranslation } from '~/_translate/TranslationContext'
import type { CommentNode } from '~/graphql/hooks/posts/postsHooksIndex'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useUGCReportingPlugin } from '~/plugins/UGCReporting/useUGCReportingPlugin'
import { ModeTypes } from './createCommentWriting'
import { useCommentWriting } from './GlobalCommentContext'
import { useDeleteComment } from './useDeleteComment'
import { useReportComment } from './useReportComment'

function useCommentMoreButtonItems(comment: CommentNode) {
  const writing = useCommentWriting()
  const { translate } = useTranslation()
  const { openDeleteCommentModal } = useDeleteComment({ comment })
  const { reportComment } = useReportComment({ comment })
  const { isPluginActive } = useUGCReportingPlugin()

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
  return isPluginActive ? [edit, remove, report] : [edit, remove]
}

const Menu = ({ comment }: { comment: CommentNode }) => <MoreButton items={useCommentMoreButtonItems(comment)} />

/** What authors and administrators can do with a comment. */
export function CommentMoreButton({ comment }: { comment: CommentNode }) {
  const roomId = usePostContextState(({ saved }) => saved?.room?.id)
  const { isAppAdmin } = useGetMyUserAdminLevel()
  const isRoomAdmin = useIsRoomAdmin({ roomId })
  const userId = useUser().data?.id
  return (isAppAdmin || isRoomAdmin || comment.user?.id === userId) && <Menu comment={comment} />
}
