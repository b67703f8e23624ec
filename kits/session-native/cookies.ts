const isSecure = () => window.location.protocol === 'https:'

// Over https the cookie also reaches the sub-hosts.
const domain = () => (isSecure() ? '.' : '') + window.location.hostname

/** The value stands in the cookie as it is: the server reads it so. */
export function writeCookie(key: string, value: string) {
  document.cookie = `${key}=${value}; path=/ ; domain=${domain()} ; ${isSecure() ? 'secure' : ''}; SameSite=None;`
}

export function expireCookie(key: string) {
  const expired = `${key}=; path=/ ; expires=Thu, 01 Jan 1970 00:00:01 GMT`
  const secure = isSecure() ? 'secure' : ''
  document.cookie = `${expired}; domain=${domain()} ; ${secure}`
  // The server's own cookies carry no domain; left alone, they would sign the member in again.
  document.cookie = `${expired}; ${secure}`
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
  for (const entry of document.cookie.split('; ')) {
    if (!entry) return undefined
    const [name = '', ...value] = entry.split('=')
    if (decode(name) === key) return decode(value.join('='))
  }
  return undefined
}
