import { Column } from 'kits/settings-theme/themeIndex'
import { useMemo } from 'react'
import { MissingFiles } from '~/_components/FilesLeftOut/FilesLeftOut'
import { FileAttachmentsAddEditMode } from '~/_components/Post/fieldTypes/FileAttachments/FileAttachmentsAddEditMode'
import { translateFileIntoFileItem } from '~/_components/Post/fieldTypes/FileAttachments/FileItem'
import { TextareaAddEditMode } from '~/_components/Post/fieldTypes/PostTextarea/TextareaAddEditMode'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { useCommentWriting, useGlobalCommentContext, useIsPostGone } from './GlobalCommentContext'
import { useCommentAttachments } from './useCommentAttachments'

export interface CommentFormProps {
  placeholder: string
  /** The text takes the focus as soon as it can. */
  isWaitedFor: boolean
  /** The first words are typed before the form is there. */
  isBegun: boolean
}

/** The text and the files of the comment that is written. They belong to `CommentWriting`, and stay when the form goes. */
export default function CommentForm({ placeholder, isWaitedFor, isBegun }: CommentFormProps) {
  const writing = useCommentWriting()
  const { key, body, missingFiles } = useGlobalCommentContext(({ key, content, missingFiles }) => ({
    ...{ key, missingFiles },
    body: content.body,
  }))
  const roomId = usePostContextState(({ saved, state }) => saved?.room?.id ?? state.roomId ?? undefined)
  const { allAttachments, onImageRemoveByUrl, onInlineImageInsert, onRemoveFile, onTextChange } =
    useCommentAttachments()
  const isPostGone = useIsPostGone()
  const fileItems = useMemo(() => translateFileIntoFileItem(allAttachments), [allAttachments])
  return (
    <Column>
      <TextareaAddEditMode
        name="comment"
        value={body}
        onChange={onTextChange}
        savedAttachments={allAttachments as Attachment[]}
        onImageInsert={onInlineImageInsert}
        onImageRemove={onImageRemoveByUrl}
        isStillWanted={(html) => writing.get().key === key && writing.get().content.body === html}
        placeholder={placeholder}
        hasDefaultMinHeight={false}
        autofocus={isWaitedFor ? 'always' : false}
        isBegun={isBegun}
        roomId={roomId}
      />
      <MissingFiles names={missingFiles} style={{ marginTop: '0.25rem' }} />
      <FileAttachmentsAddEditMode
        fileItems={fileItems}
        onChange={(attachments) => writing.change(key, { attachments })}
        onRemoveFile={onRemoveFile}
        isClosed={isPostGone}
        isFlat
      />
    </Column>
  )
}
