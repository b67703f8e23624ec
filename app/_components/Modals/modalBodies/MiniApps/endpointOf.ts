/** What follows the host in the address of a mini app; empty as long as it has none. */
export function endpointOf(appUrl?: string | null) {
  if (!appUrl) return ''
  const path = appUrl.replace(/^(\w+:)?(\/\/)?[^/?#]*/, '')
  return path.startsWith('/') ? path : `/${path}`
}
