import { HTMLContentContextProvider } from 'kits/content/HTMLContentContext'
import { type ContentLinkProps, ContentLink as KitContentLink } from 'kits/content/links/ContentLink'
import { useContentBindings } from './useContentBindings'

/** A single link, drawn as one within a text. */
export const ContentLink = (props: ContentLinkProps) => (
  <HTMLContentContextProvider {...useContentBindings()}>
    <KitContentLink {...props} />
  </HTMLContentContextProvider>
)
