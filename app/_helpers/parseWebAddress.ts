const parse = (address: string) => (URL.canParse(address, location.href) ? new URL(address, location.href) : undefined)

/** The address taken apart; nothing unless it is a web address, since a stored one may also name a script. */
export function parseWebAddress(address: string) {
  const url = parse(address)
  return url && /^https?:$/.test(url.protocol) ? url : undefined
}

/** The address taken apart, also one for another app, such as "tel:"; nothing if it names a script or a file of the device. */
export function parseOutsideAddress(address: string) {
  const url = parse(address)
  return url && !/^(javascript|data|blob|file|filesystem|content):$/.test(url.protocol) ? url : undefined
}
