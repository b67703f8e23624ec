import type { AppHistory } from 'kits/router/history'
import { getSessionKey, getSharedKey } from 'kits/session-native/keyStore'
import { firstEmailOf } from './firstEmailOf'
import { parseOutsideAddress } from './parseWebAddress'

type Query = Map<string, unknown>

/** The parameters by name: a bare name has no value (null), a repeated one a list of them. */
function parseQuery(search: string) {
  const query: Query = new Map()
  for (const part of search.slice(1).split('&').filter(Boolean)) {
    const [[name, text] = ['', '']] = new URLSearchParams(part)
    const value = part.includes('=') ? text : null
    query.set(name, query.has(name) ? [query.get(name), value].flat() : value)
  }
  return query
}

const encode = (value: unknown) =>
  encodeURIComponent(`${value}`).replace(/[!'()*]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`)

const formatQuery = (query: Query) =>
  [...query.keys()]
    .sort()
    .flatMap((name) => [query.get(name)].flat().map((value) => ({ name, value })))
    .filter(({ value }) => value !== undefined)
    .map(({ name, value }) => (value === null ? encode(name) : `${encode(name)}=${encode(value)}`))
    .join('&')

interface PluginLink {
  baseUrl?: string | null
  /** Adds the shared key. */
  sendSession?: boolean | null
  includeSessionKey?: boolean | null
  /** Parameters that carry fields of the member's record: `value` is the name of the field. */
  params?: { name: string; value: string }[] | null
  user?: { email?: string | null } | null
  /** Hands the client's own fragment on to the page. */
  deepLink?: boolean | null
  history?: Pick<AppHistory, 'location'>
  /** In place of the stored keys. */
  sharedKey?: string
  sessionKey?: string
}

/** What a member opens: the address of a plugin with all that its settings add. Empty when it may not be opened. */
export function getPluginUrl({ baseUrl, user, history, sharedKey, sessionKey, ...settings }: PluginLink) {
  const url = baseUrl ? parseOutsideAddress(baseUrl) : undefined
  if (!url) return ''
  const query = parseQuery(url.search)
  if (settings.sendSession) query.set('shared_key', sharedKey || getSharedKey() || undefined)
  if (settings.includeSessionKey) query.set('session_key', sessionKey || getSessionKey() || undefined)
  const fields = new Map(Object.entries(user ?? {}))
  if (user?.email) fields.set('email', firstEmailOf(user))
  for (const { name, value } of settings.params ?? []) query.set(name, fields.get(value))

  const isForBrowser = url.origin !== 'null' // else another app knows what its address means
  const page = isForBrowser ? url.origin + (url.pathname === '/' ? '' : url.pathname) : url.href.replace(/[?#].*/, '')
  const search = formatQuery(query)
  const fragment = (settings.deepLink && history?.location.hash.slice(1)) || ''
  return [page, search && `?${search}`, fragment && `#${fragment}`].join('')
}
