import { lazyPart } from 'kits/loaders/lazyPart'
import { memo } from 'react'
import type { WebParsedContentProps } from './WebParsedContent'

const WebParsedContent = lazyPart(() => import('./WebParsedContent'))

/** Shows stored HTML: what members have written, and what tenants tell about themselves. */
export const MessageHTMLContent = memo((props: WebParsedContentProps) => <WebParsedContent {...props} />)
