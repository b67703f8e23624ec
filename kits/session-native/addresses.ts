export function appendQueryParams(address: string, params: Record<string, string | number | boolean>): string {
  const query = Object.entries(params).map(
    ([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`,
  )
  if (!query.length) return address
  const [main = ''] = address.split('#')
  return main + (main.includes('?') ? '&' : '?') + query.join('&') + address.slice(main.length)
}

/** The text of a raw value that serves as a label. */
export const formatDisplayText = (text: unknown) => String(text ?? '').trim()
