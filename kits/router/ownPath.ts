/** The client's own path in an address that came from outside; "/" when the address leads elsewhere. */
export function ownPath(address: unknown): string {
  const home = new URL('/', location.href)
  if (typeof address !== 'string' || !URL.canParse(address, home)) return '/'
  const { protocol, host, pathname, search, hash } = new URL(address, home)
  if (protocol !== home.protocol || host !== home.host) return '/'
  // Two slashes at the start would name a host again.
  return pathname.replace(/^\/+/, '/') + search + hash
}
