import { difference } from 'es-toolkit'
import { useMemo } from 'react'
import { findInlineImages, takeInlineImageOut } from '~/_components/Post/GlobalAttachments/inlineImages'
import { useGlobalAttachmentManagement } from '~/_components/Post/GlobalAttachments/useGlobalAttachmentManagement'
import { useCommentWriting, useGlobalCommentContext } from './GlobalCommentContext'

/** Keeps the files of the comment that is written and the images within its text together. */
export function useCommentAttachments() {
  const writing = useCommentWriting()
  const { key, attachments } = useGlobalCommentContext(({ key, content }) => ({
    key,
    attachments: content.attachments,
  }))
  const { onTextareaChange, ...handlers } = useGlobalAttachmentManagement({
    state: { content: { attachments } },
    dispatchNewAttachmentsToState: (change) =>
      writing.change(key, (content) => ({ attachments: change(content.attachments) })),
    dispatchTextareaUpdatesToState: (id) => writing.change(key, ({ body }) => ({ body: takeInlineImageOut(body, id) })),
  })
  const onTextChange = useMemo(
    () => (html: string) => {
      onTextareaChange(html, difference(findInlineImages(writing.get().content.body), findInlineImages(html)))
      writing.change(key, { body: html })
    },
    [writing, key, onTextareaChange],
  )
  return { ...handlers, onTextChange }
}
