import { staleWhileRevalidate } from './staleWhileRevalidate'
import type { FetchEvent } from './worker'

const requestHrefsToCache = ['/app_settings.json']
/** Operation names. */
const graphqlQueriesToCahce: string[] = []

type Match = (request: { url: URL }) => boolean

export const matchPHPAPICallback: Match = ({ url }) =>
  requestHrefsToCache.includes(url.pathname) && url.search !== '?skipSW=true'

/** The query begins with "?op=" before the operation's name. */
export const matchGraphQLCallback: Match = ({ url }) =>
  url.pathname === '/graphql' && graphqlQueriesToCahce.includes(url.search.slice(4))

const routes: { method: string; match: Match }[] = [
  { method: 'GET', match: matchPHPAPICallback },
  { method: 'POST', match: matchGraphQLCallback },
]

export const router = {
  /** A request without a route goes to the network as if there were no worker. */
  handle(event: FetchEvent) {
    const { method, url } = event.request
    if (routes.some((route) => route.method === method && route.match({ url: new URL(url) })))
      event.respondWith(staleWhileRevalidate(event))
  },
}
