const parse = (address: string) => (URL.canParse(address, location.href) ? new URL(address, location.href) : undefined)

/** The address taken apart; nothing unless it is a web address, since a stored one may also name a script. */
export function parseWebAddress(address: string) {
  const url = parse(address)
  return url && /^https?:$/.test(url.protocol) ? url : undefined
}

/**
 * The address taken apart where the browser or another app may open it, such as "tel:" or an app's own; never a script or a
 * file of the device.
 */
export function parseOutsideAddress(address: string) {
  const url = parse(address)
  return url && !/^(javascript|data|blob|file|filesystem|content):$/.test(url.protocol) ? url : undefined
}
