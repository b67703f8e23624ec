import { isSessionDead } from 'kits/session-native/deadSession'
import { HttpError } from './HttpError'

const keyNames = ['x-vexlo-session-key', 'x-vexlo-shared-key', 'x-api-key']

/** The headers that anybody may see. */
export function withoutKeys(headers?: HeadersInit): Record<string, string> {
  const open = new Headers(headers)
  for (const name of keyNames) open.delete(name)
  return Object.fromEntries(open)
}

/** Once a page's session has ended, the keys at hand may be those of another member. */
export function failWithoutSession() {
  if (isSessionDead()) throw new HttpError('The session has ended', 401)
}

/** Browsers hide where a redirect leads and say status 0; elsewhere it has its own status. */
const isRedirect = ({ type, status }: Response) =>
  type === 'opaqueredirect' || [301, 302, 303, 307, 308].includes(status)

/**
 * `fetch` for requests that tell who asks. Left to itself, it would take the keys along wherever a redirect leads: here
 * they follow only to addresses that may have them.
 */
export async function fetchWithKeys(
  address: string,
  request: RequestInit,
  mayGetKeys: (address: string) => boolean,
): Promise<Response> {
  const headers = new Headers(request.headers)
  if (!keyNames.some((name) => headers.has(name))) return fetch(address, request)
  failWithoutSession()

  const ask = (at: string) => fetch(at, { ...request, redirect: 'manual' })
  const answer = await ask(address)
  if (!isRedirect(answer)) return answer
  // Only an answer tells where a redirect leads. Many servers hand the query on to there, and a few of ours hold keys.
  if ((request.method ?? 'GET') === 'GET' && !address.includes('_key=')) {
    const { url, body } = await fetch(address, { ...request, headers: withoutKeys(headers) })
    void body?.cancel() // unread, it would keep a connection busy
    const moved = mayGetKeys(url) && (await ask(url))
    if (moved && !isRedirect(moved)) return moved
  }
  throw new HttpError('The server redirects to an address that must not know who asks')
}
