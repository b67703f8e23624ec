/** The address taken apart; nothing unless it is a web address, since a stored one may also name a script. */
export function parseWebAddress(address: string) {
  const url = URL.canParse(address, location.href) ? new URL(address, location.href) : undefined
  return url && /^https?:$/.test(url.protocol) ? url : undefined
}
