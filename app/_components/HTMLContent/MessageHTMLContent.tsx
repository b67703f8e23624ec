import { isPage } from 'kits/content/isPage'
import { lazyPart } from 'kits/loaders/lazyPart'
import { memo } from 'react'
import type { WebParsedContentProps } from './WebParsedContent'

export const WebParsedContent = lazyPart(() => import('./WebParsedContent'))
const IframeContent = lazyPart(() => import('./IframeContent'))

/** Shows stored HTML: what members have written, and what tenants tell about themselves. */
export const MessageHTMLContent = memo(({ textContent = '', ...options }: WebParsedContentProps) =>
  isPage(textContent) ? (
    // A frame asks for its text only once, so another text gets another frame.
    <IframeContent key={textContent} textContent={textContent} />
  ) : (
    <WebParsedContent textContent={textContent} shouldEmbedLinks="append" {...options} />
  ),
)
