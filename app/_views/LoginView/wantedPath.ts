import type { Location } from 'react-router'
import { loginRoutesValues } from './loginRoutes'

/** Nobody wants to go there. */
export const signInPaths = [...loginRoutesValues, '/logout']

/** What an address brings along for the sign-in itself. */
const signInKeys = ['username', 'pw_token', 'shared_key', 'session_key', 'ignoreAlternateVersion']

/** Where a visitor wanted to go before signing in. */
export function wantedPath({ pathname, search, hash }: Pick<Location, 'pathname' | 'search' | 'hash'>) {
  // Typed with a slash at the end, these count as other paths and still lead nowhere after the sign-in.
  if (signInPaths.includes(pathname.toLowerCase().replace(/\/+$/, ''))) return '/'
  const query = new URLSearchParams(search)
  if (!signInKeys.some((key) => query.has(key))) return pathname + search + hash
  for (const key of signInKeys) query.delete(key)
  return pathname + (query.size ? `?${query}` : '') + hash
}
