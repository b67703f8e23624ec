import type { ComponentProps, MouseEvent } from 'react'
import { isForBrowser, openContentLink, parseContentAddress } from './contentAddress'
import { opensApart } from './linkParts'

export type OutsideLinkProps = Pick<ComponentProps<'a'>, 'href' | 'target' | 'rel' | 'onClick'>

/** Has an anchor lead out of the client, by whatever click or key; nothing where its address leads nowhere. */
export function outsideLink(url: string | undefined): OutsideLinkProps {
  const address = parseContentAddress(url)
  if (!address) return {}
  if (isForBrowser(address)) return { href: url }
  return {
    href: url,
    // Not every click with a key opens a window by itself.
    target: '_blank',
    rel: 'noopener',
    onClick: (event: MouseEvent) => {
      if (opensApart(event)) return
      event.preventDefault()
      openContentLink(url)
    },
  }
}
