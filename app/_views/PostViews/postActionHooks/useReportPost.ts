/*
 * Opens the report dialog for a post, passing along its id, its room and its author.
 */
import { useCallback } from 'react'
import { useOpenReportModal } from '~/_components/Modals/useOpenReportModal'
import { UGCReportType } from '~/graphql/hooks/report/mutations/useCreateUGCReport'
import type { PostAction } from './PostAction'

export function useReportPost({ post: { id: postId, roomId, user } }: PostAction) {
  const { openReportModal } = useOpenReportModal()
  // Undefined when the post has no user; the dialog is opened all the same.
  const reportedUserId = user?.id
  const reportPost = useCallback(
    () => openReportModal({ reportType: UGCReportType.post, roomId, postId, reportedUserId }),
    [openReportModal, roomId, postId, reportedUserId],
  )
  return { reportPost }
}
