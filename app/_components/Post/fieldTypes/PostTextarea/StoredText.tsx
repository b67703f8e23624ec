import { useMemo } from 'react'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'

/** A stored rich text with its images. */
export function StoredText({ text, attachments }: { text: string; attachments?: Attachment[] }) {
  const images = useMemo(() => attachments?.map((file) => ({ ...file, url: file.url ?? '' })), [attachments])
  return <MessageHTMLContent textContent={text} inlineAttachments={images} shouldEmbedLinks="inline" />
}
