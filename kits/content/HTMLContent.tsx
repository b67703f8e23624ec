import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { styled } from 'kits/settings-theme/themeIndex'
import { type MouseEvent, useMemo } from 'react'
import { sanitizeHTML } from './sanitizeHTML'

export interface HTMLContentProps {
  /** Stored HTML. */
  textContent?: string
  /** The tenant's host name: links to it stay within the client. */
  appDomainName?: string
  onInternalLinkClick?: (link: { pathName: string; queryString: string }) => void
}

const HTMLContentContainer = styled('div')(({ theme }) => ({
  overflowX: 'auto',
  overflowWrap: 'break-word',
  '& > :not(* + *)': { marginTop: 0 },
  '& > :last-child': { marginBottom: 0 },
  'ul, ol': { listStylePosition: 'outside' },
  'a, .fr-primary': { color: theme.color.primary },
  img: { maxWidth: '100%', height: 'auto' },
}))

/** Shows stored HTML; a click on a link never leaves the page that the client runs in. */
export function HTMLContent({ textContent = '', appDomainName, onInternalLinkClick }: HTMLContentProps) {
  const html = useMemo(() => sanitizeHTML(textContent), [textContent])

  const handleClick = (event: MouseEvent) => {
    const link = (event.target as Element).closest<HTMLAnchorElement>('a[href]')
    if (!link || event.ctrlKey || event.metaKey || event.shiftKey) return
    const { protocol, hostname, pathname, search } = link
    const isPage = protocol === 'http:' || protocol === 'https:'
    // A browser knows what to do with a phone number or a mail address; the phone shell's page doesn't.
    if (!isPage && !isNativeShell()) return
    event.preventDefault()
    if (isPage && [appDomainName, 'localhost', location.hostname].includes(hostname))
      onInternalLinkClick?.({ pathName: pathname, queryString: search })
    else openExternal(link.href)
  }
  // biome-ignore lint/security/noDangerouslySetInnerHtml: sanitised above
  return <HTMLContentContainer className="fr-view" onClick={handleClick} dangerouslySetInnerHTML={{ __html: html }} />
}
