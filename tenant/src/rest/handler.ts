/*
 * Takes one HTTP request from address to answer. It looks for the first route that fits, reads and
 * logs the body, lets the controls replace the answer, and only then runs the route. The returned
 * function gives false for a GET or HEAD that no route takes, with the response still untouched,
 * so that its caller can answer; otherwise it gives true. Errors on the way end in a 500 where the
 * head has not gone out yet.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { GraphQLRequest, TenantContext } from '../context.ts'
import type { createControl } from '../control.ts'
import { json, readBody } from '../http.ts'
import { type Exchange, type Route, routes } from './routes.ts'

const clientHeaders =
  'vv, x-brevanto-native, x-vexlo-session-key, x-vexlo-shared-key, x-requested-with, x-api-key, content-type'

const isFile = (part: unknown): part is File => typeof (part as File | null)?.arrayBuffer === 'function'

/** Breaks off behind the head of the answer: without that, browsers send the request again by themselves. */
function loseAnswer(res: ServerResponse) {
  // What a route hands to `end` is dropped and the socket closes after the head. The route itself
  // still runs, so its changes to the data stay.
  res.end = () => {
    res.flushHeaders()
    res.socket?.end()
    return res
  }
}

type Run = (request: GraphQLRequest, userId: number | undefined) => Promise<unknown>

/** The tenant's answers over HTTP: to REST and GraphQL requests, across origins, and as the controls say. */
export function createRequestHandler(tenant: TenantContext, control: ReturnType<typeof createControl>, run: Run) {
  const graphQL: Route = {
    method: 'POST',
    path: /^\/graphql$/,
    answer: async ({ res, body, userId }) => json(res, await run(body, userId)),
  }
  const all = [graphQL, ...routes(tenant)]

  async function answer(req: IncomingMessage, res: ServerResponse, url: URL, route: Route | undefined) {
    const body = await readBody(req)
    // GraphQL requests share one path, so log and orders know them by operation name; others are
    // known as, say, `PUT /workbench/text.json`.
    const name = route === graphQL ? String(body?.operationName) : `${req.method} ${url.pathname}`
    const file = Object.values(body ?? {}).find(isFile)?.name
    control.log({ name, url: url.href, headers: req.headers, body, file })
    // Orders come before the check for a route, so they can also answer a POST to an address that
    // no route has.
    const ordered = await control.ordered(name, file)
    if (ordered.drop) res.destroy()
    else if (ordered.redirect) res.writeHead(ordered.status ?? 307, { location: ordered.redirect }).end()
    else if (ordered.status || ordered.body !== undefined) {
      res.writeHead(ordered.status ?? 200, { 'content-type': ordered.type ?? 'application/json' })
      // Text goes out as it is, anything else as JSON. An order with just a status of 503 answers
      // `{}`.
      res.end(typeof ordered.body === 'string' ? ordered.body : JSON.stringify(ordered.body ?? {}))
    } else if (!route) json(res, { error: 'Not found' }, 404)
    else if (!body) json(res, { error: 'The body cannot be read' }, 400)
    else {
      const userId = tenant.sessions.userOf(req.headers)
      const language = tenant.data.members.find(({ id }) => id === userId)?.languageCode
      if (language) res.setHeader('content-language', language)
      // This has to happen before the route runs, since it swaps the `end` that the route will
      // call.
      if (ordered.isAnswerLost) loseAnswer(res)
      await route.answer({ req, res, url, body, userId } satisfies Exchange)
    }
  }

  return async (req: IncomingMessage, res: ServerResponse): Promise<boolean> => {
    try {
      const url = new URL(tenant.data.origin + req.url)
      const route = all.find(
        ({ method, path, query }) =>
          method === req.method && path.test(url.pathname) && (!query || url.searchParams.has(query)),
      )
      // This must stay ahead of the headers below, so that the caller gets a response without any
      // of them.
      if (!route && (req.method === 'GET' || req.method === 'HEAD')) return false

      // Set before anything is answered, so that refusals and failures carry these too; browsers
      // hide answers without them from pages of other origins.
      res.setHeader('access-control-allow-origin', req.headers.origin ?? '*')
      res.setHeader('access-control-allow-headers', clientHeaders)
      res.setHeader('access-control-allow-methods', 'GET, POST, PUT, DELETE')
      if (req.method === 'OPTIONS') res.writeHead(204).end()
      else await answer(req, res, url, route)
    } catch (error) {
      // One odd request must not end a server that others work with.
      console.error(`${req.method} ${req.url}:`, error)
      // Once the head is sent, the status can no longer change, so the answer is just ended.
      if (res.headersSent) res.end()
      else json(res, { error: 'The sample tenant failed' }, 500)
    }
    return true
  }
}
