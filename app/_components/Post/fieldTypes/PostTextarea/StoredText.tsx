import type { ContentRendererOptions } from 'kits/content/ContentRendererOptions'
import { useMemo } from 'react'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'

interface StoredTextProps extends Pick<ContentRendererOptions, 'shouldEmbedLinks'> {
  text: string
  attachments?: Attachment[]
}

/** A stored rich text with its images. Its films stand where their addresses do, as authors of posts place them. */
export function StoredText({ text, attachments, shouldEmbedLinks = 'inline' }: StoredTextProps) {
  const images = useMemo(() => attachments?.map((file) => ({ ...file, url: file.url ?? '' })), [attachments])
  return <MessageHTMLContent textContent={text} inlineAttachments={images} shouldEmbedLinks={shouldEmbedLinks} />
}
