import { parseContentAddress } from './contentAddress'

export interface FolderLinkId {
  roomId: string
  folderId: string
}

/** One of the tenant's own pages. The ids are as the address has them, and may be none. */
export interface InternalLink {
  kind: string
  id: string | FolderLinkId
  pathName: string
  /** With its "?", or empty. */
  queryString: string
}

const isOwn = ({ protocol, host, hostname }: URL, appDomainName?: string) =>
  // The phone shell may serve the client by a scheme of its own. A calendar of the tenant ("webcal:") is no page.
  [location.protocol, 'http:', 'https:'].includes(protocol) &&
  (['localhost', location.hostname].includes(hostname) || [host, hostname].includes(appDomainName ?? ''))

/** In "12-general" the room's name follows its id. */
const idIn = (segment = '') => segment.split('-', 1)[0]!

/** Which of the tenant's own pages an address means; nothing when it leads outside. */
export function resolveLink(url: string | undefined, appDomainName?: string): InternalLink | undefined {
  const address = parseContentAddress(url)
  if (!address?.pathname || !isOwn(address, appDomainName)) return
  const { search, hash } = address
  const link = {
    // A path that starts with "//" would name another host.
    pathName: address.pathname.replace(/^\/+/, '/'),
    // The search for a tag has it behind a raw "#".
    queryString: search && search + hash,
  }
  const segments = link.pathName.split('/')
  const folderId = address.searchParams.get('folder')
  if (folderId) return { ...link, kind: 'folders', id: { roomId: idIn(segments[2]), folderId } }
  const postsAt = segments.indexOf('posts')
  if (postsAt >= 0) return { ...link, kind: 'posts', id: idIn(segments[postsAt + 1]) }
  return { ...link, kind: segments[1] ?? '', id: idIn(segments[2]) }
}
