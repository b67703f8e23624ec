import { styled } from 'kits/settings-theme/themeIndex'
import { FileAttachmentsViewMode } from '~/_components/Post/fieldTypes/FileAttachments/FileAttachmentsViewMode'
import { StoredText } from '~/_components/Post/fieldTypes/PostTextarea/StoredText'
import { useTranslatedText } from '~/_components/Post/TranslatedPost/TranslatedPostContext'
import type { CommentNode } from '~/graphql/hooks/posts/postsHooksIndex'
import { CommentField } from './CommentField'
import { ModeTypes } from './createDesk'
import { useCommentMode } from './useCommentMode'

const Content = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  color: theme.color.neutral[600],
}))

function CommentContentViewMode({ comment: { id, postId, content, editedTimestamp } }: { comment: CommentNode }) {
  const text = useTranslatedText(content?.body ?? '', ({ comments }) => comments[id], editedTimestamp)
  const attachments = content?.attachments ?? undefined
  return (
    <Content>
      {/* An address is a part of its sentence here: films follow the text. */}
      <StoredText text={text} attachments={attachments} shouldEmbedLinks="append" />
      <FileAttachmentsViewMode
        fileItems={attachments}
        showTopSummary
        showViewReport
        attachmentDownloadUrl={`/zip/${postId}/atoms.json?comment_id=${id}`}
      />
    </Content>
  )
}

const CommentContentEditMode = () => <CommentField kind="edit" />

/** What a comment says, or the form that edits it. */
export function CommentContent({ comment }: { comment: CommentNode }) {
  const mode = useCommentMode(comment.id)
  return mode === ModeTypes.edit ? <CommentContentEditMode /> : <CommentContentViewMode comment={comment} />
}
