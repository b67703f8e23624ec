/*
 * Puts a second GraphQL endpoint in front of a tenant, with the same data, resolvers and sessions.
 * `withAppSync` returns the tenant with some methods replaced: requests to the AppSync path are
 * answered here, others go on to the tenant's own `handle`, and upgrades for subscriptions go to
 * the sockets. Both ways use one schema, in which JSON is text.
 */
import type { IncomingMessage, Server, ServerResponse } from 'node:http'
import type { GraphQLScalarType, GraphQLSchema } from 'graphql'
import { createAppSyncSockets } from './appSyncSockets.ts'
import type { GraphQLRequest, TenantContext } from './context.ts'
import type { createControl } from './control.ts'
import { json, readBody } from './http.ts'
import { shareSchema } from './schema.ts'

const PATH = '/appsync/graphql'
export const APP_SYNC_KEY = 'da2-sample'

/** The tenant's contract, but JSON values travel as text in both directions. */
export const appSyncSchemaNow = shareSchema((schema) => {
  // The scalar is changed in place, so this schema can't be the one that the plain endpoint uses,
  // or JSON would become text there too.
  const scalar = schema.getType('JSON') as GraphQLScalarType
  scalar.serialize = (value) => JSON.stringify(value)
  scalar.parseValue = (value) => JSON.parse(value as string)
  // Lists, objects and null written into a query have no `value` and become null; JSON has to come
  // as a quoted text.
  scalar.parseLiteral = (node) => ('value' in node ? JSON.parse(String(node.value)) : null)
  return schema
})

type OwnTenant = TenantContext &
  ReturnType<typeof createControl> & {
    rootValue: object
    execute(request: GraphQLRequest, userId: number | undefined, over: GraphQLSchema): Promise<unknown>
    handle(req: IncomingMessage, res: ServerResponse): Promise<boolean>
    attach(server: Server): void
    dropSockets(): void
  }

/** The tenant's data a second time, the way AWS AppSync offers them; the settings' `useAppSync` sends clients there. */
export function withAppSync<Tenant extends OwnTenant>(tenant: Tenant) {
  const { data, sessions, log } = tenant
  const schema = appSyncSchemaNow()
  const appSync = createAppSyncSockets(tenant, schema, APP_SYNC_KEY)
  // Changes the settings that the wrapped tenant itself serves, which is how clients learn of this
  // endpoint. The spread keeps the other GraphQL settings.
  data.appSettings.graphql_settings = {
    ...data.appSettings.graphql_settings,
    appSyncAvailable: true,
    appSyncUri: data.origin + PATH,
    appSyncApiKey: APP_SYNC_KEY,
  }
  return {
    ...tenant,
    appSyncSockets: appSync.clients,
    async handle(req: IncomingMessage, res: ServerResponse) {
      // Any other method goes to the tenant too, such as the OPTIONS request that a browser sends
      // ahead.
      if (req.method !== 'POST' || req.url !== PATH) return tenant.handle(req, res)
      const body = await readBody(req)
      // Logged before the checks, so refused requests appear as well.
      log({ name: String(body?.operationName), url: data.origin + PATH, headers: req.headers, body })
      res.setHeader('access-control-allow-origin', req.headers.origin ?? '*')
      if (req.headers['x-api-key'] !== APP_SYNC_KEY)
        json(res, { errors: [{ errorType: 'UnauthorizedException', message: 'Wrong key' }] }, 401)
      else if (typeof body?.query !== 'string')
        json(res, { errors: [{ errorType: 'MalformedHttpRequestException', message: 'No query' }] }, 400)
      else json(res, await tenant.execute({ ...body, query: body.query }, sessions.userOf(req.headers), schema))
      // A refusal also counts as handled, so the caller doesn't pass the request on.
      return true
    },
    attach(server: Server) {
      tenant.attach(server)
      // Node calls every 'upgrade' listener of a server, so this one must leave other paths alone.
      server.on('upgrade', (req, socket, head) => {
        if (req.url === `${PATH}/realtime`)
          appSync.handleUpgrade(req, socket, head, (ws) => appSync.emit('connection', ws, req))
      })
    },
    dropSockets() {
      tenant.dropSockets()
      for (const socket of appSync.clients) socket.terminate()
    },
  }
}
