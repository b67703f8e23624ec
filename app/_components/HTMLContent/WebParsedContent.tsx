/*
 * Joins the options of one text with the client's callbacks and lookups.
 */
import type { ContentRendererOptions } from 'kits/content/ContentRendererOptions'
import { HTMLContent } from 'kits/content/HTMLContent'
import { useContentBindings } from './useContentBindings'

export type WebParsedContentProps = Pick<
  ContentRendererOptions,
  'textContent' | 'inlineAttachments' | 'keepLinkStyle' | 'shouldEmbedLinks' | 'hideVimeoEmbeds'
>

/** Binds the content kit to the client around it. */
export default function WebParsedContent(props: WebParsedContentProps) {
  // The bindings are spread last, so they win over a prop of the same name.
  return <HTMLContent {...props} {...useContentBindings()} />
}
