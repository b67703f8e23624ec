const isSecure = () => window.location.protocol === 'https:'

// Over https the cookie also reaches the sub-hosts.
const domain = () => (isSecure() ? '.' : '') + window.location.hostname

// A page that is locked into a foreign frame has no cookies: touching them throws.
const read = () => {
  try {
    return document.cookie
  } catch {
    return ''
  }
}
const write = (cookie: string) => {
  try {
    document.cookie = cookie
  } catch {}
}

/** The value stands in the cookie as it is: the server reads it so. */
export const writeCookie = (key: string, value: string) =>
  write(`${key}=${value}; path=/ ; domain=${domain()} ; ${isSecure() ? 'secure' : ''}; SameSite=None;`)

export function expireCookie(key: string) {
  const expired = `${key}=; path=/ ; expires=Thu, 01 Jan 1970 00:00:01 GMT`
  const secure = isSecure() ? 'secure' : ''
  write(`${expired}; domain=${domain()} ; ${secure}`)
  // The server's own cookies carry no domain; left alone, they would sign the member in again.
  write(`${expired}; ${secure}`)
}

const decode = (text: string) => {
  const spaced = text.replaceAll('+', ' ')
  try {
    return decodeURIComponent(spaced)
  } catch {
    return spaced
  }
}

export function readCookie(key: string): string | undefined {
  for (const entry of read().split('; ')) {
    if (!entry) return undefined
    const [name = '', ...value] = entry.split('=')
    if (decode(name) === key) return decode(value.join('='))
  }
  return undefined
}
