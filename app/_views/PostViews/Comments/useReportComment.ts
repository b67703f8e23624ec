import { useOpenReportModal } from '~/_components/Modals/useOpenReportModal'
import type { CommentNode } from '~/graphql/hooks/posts/postsHooksIndex'
import { UGCReportType } from '~/graphql/hooks/report/mutations/useCreateUGCReport'

export function useReportComment({ comment: { id, postId, user } }: { comment: CommentNode }) {
  const { openReportModal } = useOpenReportModal()
  const reportComment = () =>
    openReportModal({
      reportType: UGCReportType.comment,
      postId: postId ?? undefined,
      commentId: id,
      reportedUserId: user?.id,
    })
  return { reportComment }
}
