/**
 * What follows the host in the address of a mini app; empty as long as it has none. Some addresses have two slashes there:
 * stored with both, what follows would be taken for another host.
 */
export const endpointOf = (appUrl?: string | null) =>
  appUrl ? `/${appUrl.replace(/^(\w+:)?(\/\/)?[^/?#]*\/*/, '')}` : ''
