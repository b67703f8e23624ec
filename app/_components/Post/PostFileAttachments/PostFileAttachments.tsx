/*
 * Draws the files attached to the post as a whole, taken from the attachment context around it.
 * Readers get a list with a summary and a download of all as one archive, while writers get an
 * editor that passes changes and removals back to that context.
 */
import { useMemo } from 'react'
import { FileAttachmentsViewMode } from '../fieldTypes/FileAttachments/FileAttachmentsViewMode'
import { translateFileIntoFileItem } from '../fieldTypes/FileAttachments/FileItem'
import { useGlobalAttachmentContext } from '../GlobalAttachments/GlobalAttachmentsContext'
import { usePostContextState } from '../PostContext/PostContext'
import { ModeTypes } from '../PostContext/types'
import { PostFileAttachmentsAddEditMode } from './PostFileAttachmentsAddEditMode'

/** The files of the post as a whole. */
export function PostFileAttachments() {
  // The id in the state goes before that of the saved post. It is needed for the archive's
  // address, which is used in view mode alone.
  const { isRead, isScheduledPost, postId } = usePostContextState(({ mode, saved, state, isScheduledPost }) => ({
    isScheduledPost,
    isRead: mode === ModeTypes.view,
    postId: state.postId ?? saved?.id,
  }))
  const files = useGlobalAttachmentContext()
  // The items are built again only when the list of attachments is another one, not at each change
  // of the post.
  const fileItems = useMemo(() => translateFileIntoFileItem(files?.allAttachments), [files?.allAttachments])
  return isRead ? (
    <FileAttachmentsViewMode
      fileItems={fileItems}
      showDrafts={isScheduledPost}
      showTopSummary
      showViewReport
      attachmentDownloadUrl={`/zip/${postId}/atoms.json`}
    />
  ) : (
    <PostFileAttachmentsAddEditMode
      fileItems={fileItems}
      onChange={files?.onChange}
      onRemoveFile={files?.onRemoveFile}
    />
  )
}
