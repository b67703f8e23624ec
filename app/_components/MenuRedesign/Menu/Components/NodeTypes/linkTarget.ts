import { memoize } from 'es-toolkit'
import { ownPath } from 'kits/router/ownPath'
import type { Location } from 'react-router'
import { plainPath } from '~/_helpers/location/plainPath'
import { routes } from '~/navigation/routes'

/**
 * Where a link of the menu leads: to a path of the client or an address outside. Nothing when it leads nowhere.
 * Kept, since each change of route asks for the targets of all links.
 */
export const linkTarget = memoize((href: string = ''): { to: string; isOutside: boolean } | undefined => {
  const home = new URL('/', location.href)
  if (!URL.canParse(href, home)) return undefined
  const { protocol, host, href: address } = new URL(href, home)
  if (protocol === home.protocol && host === home.host) return { to: ownPath(href), isOutside: false }
  return protocol === 'http:' || protocol === 'https:' ? { to: address, isOutside: true } : undefined
})

const DRAFTS = '?status=draft'
const isWithin = (path: string, start: string) => path === start || path.startsWith(`${start}/`)

/** Whether the member is at the place that a link leads to, or at one within it. */
export function isLinkSelected(href: string | undefined, { pathname, search }: Pick<Location, 'pathname' | 'search'>) {
  const { to = '', isOutside = true } = linkTarget(href) ?? {}
  if (isOutside) return false
  const isAtDrafts = pathname === routes.posts && search === DRAFTS
  if (to === routes.posts + DRAFTS) return isAtDrafts
  // The home feed has several addresses.
  if (to === routes.home)
    return (
      pathname === to || isWithin(pathname, routes.explicitHome) || (isWithin(pathname, routes.posts) && !isAtDrafts)
    )
  return isWithin(plainPath(pathname), plainPath(to.replace(/\/?([?#].*)?$/, '')))
}
