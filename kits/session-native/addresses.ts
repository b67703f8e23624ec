export const isAbsolute = (address: string) => /^https?:\/\//i.test(address)

const originOf = (address: string) => {
  const page = globalThis.location?.href // posts are also drawn where there is no page
  if (!address || !URL.canParse(address, page)) return undefined
  const { origin } = new URL(address, page)
  return origin === 'null' ? undefined : origin // what has no host of its own is equal to nothing
}

/** Whether two addresses lie on the same host, by the same scheme and port. A mere path lies on the page's own. */
export const haveSameOrigin = (address: string, other: string) =>
  originOf(address) !== undefined && originOf(address) === originOf(other)

export function appendQueryParams(address: string, params: Record<string, string | number | boolean>): string {
  const query = Object.entries(params).map(
    ([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`,
  )
  if (!query.length) return address
  const [main = ''] = address.split('#')
  return main + (main.includes('?') ? '&' : '?') + query.join('&') + address.slice(main.length)
}
