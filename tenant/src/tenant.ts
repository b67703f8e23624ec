import { readdirSync, readFileSync } from 'node:fs'
import type { IncomingMessage, Server, ServerResponse } from 'node:http'
import { join } from 'node:path'
import { buildSchema, type GraphQLSchema, graphql } from 'graphql'
import { useServer as serve } from 'graphql-ws/use/ws'
import { type WebSocket, WebSocketServer } from 'ws'
import type { Caller, TenantContext } from './context.ts'
import { createControl } from './control.ts'
import { createData, type Data } from './data/data.ts'
import { createEvents } from './events.ts'
import { json, readBody } from './http.ts'
import { resolvers } from './resolvers/resolvers.ts'
import { routes } from './rest/routes.ts'
import { createSessions } from './sessions.ts'

const folder = join(import.meta.dirname, '../schema')
/** The contract of client and server, one file for each domain. */
export const makeSchema = () =>
  buildSchema(
    readdirSync(folder)
      .map((name) => readFileSync(join(folder, name), 'utf8'))
      .join('\n'),
  )
export const schema = makeSchema()

const unauthenticated = { errors: [{ message: 'Not signed in', extensions: { code: 'UNAUTHENTICATED' } }] }
const clientHeaders =
  'vv, x-brevanto-native, x-vexlo-session-key, x-vexlo-shared-key, x-requested-with, x-api-key, content-type'

/** A sample tenant with data of its own: REST, GraphQL over HTTP, and websockets. */
export function createTenant() {
  const context: TenantContext = { data: createData(), events: createEvents(), sessions: createSessions() }
  const control = createControl()
  const sockets = new Set<WebSocket>()

  const subscriptions = Object.keys(schema.getSubscriptionType()?.getFields() ?? {})
  const rootValue = {
    ...resolvers(context),
    ...Object.fromEntries(subscriptions.map((field) => [field, context.events.subscribe(field)])),
  }

  /** Runs one operation as the controls say, else for real. */
  async function execute(
    request: { query: string; variables?: Record<string, unknown>; operationName?: string },
    userId: number | undefined,
    over: GraphQLSchema = schema,
  ) {
    const reply = control.take(request.operationName ?? '')
    if (reply?.delay) await new Promise((done) => setTimeout(done, reply.delay))
    if (reply?.error) return { errors: [{ message: reply.error, path: [request.operationName] }], data: null }
    if (reply?.body !== undefined) return reply.body
    if (userId === undefined) return unauthenticated
    return graphql({
      schema: over,
      source: request.query,
      rootValue,
      contextValue: { userId } satisfies Caller,
      variableValues: request.variables,
      operationName: request.operationName,
    })
  }

  /** Answers the request, or returns false when the path isn't the tenant's. */
  async function handle(req: IncomingMessage, res: ServerResponse): Promise<boolean> {
    const url = new URL(req.url!, `http://${req.headers.host}`)
    const isGraphQL = url.pathname === '/graphql'
    const name = `${req.method} ${url.pathname}`
    const route = routes(context).find(({ method, path }) => method === req.method && path.test(url.pathname))
    const preflight = req.method === 'OPTIONS'
    if (!isGraphQL && !route && !preflight) return false

    res.setHeader('access-control-allow-origin', req.headers.origin ?? '*')
    res.setHeader('access-control-allow-headers', clientHeaders)
    res.setHeader('access-control-allow-methods', 'GET, POST, PUT, DELETE')
    if (preflight) {
      res.writeHead(204).end()
      return true
    }

    const body = await readBody(req)
    const isJSON = req.headers['content-type']?.includes('json')
    const decoded = isJSON && body.length ? JSON.parse(body.toString()) : body
    const log = { url: url.href, headers: req.headers, body: decoded, at: Date.now() }
    if (isGraphQL) {
      control.requests.push({ name: decoded.operationName, ...log })
      json(res, await execute(decoded, context.sessions.userOf(req.headers)))
      return true
    }
    control.requests.push({ name, ...log })
    const reply = control.take(name)
    if (reply?.delay) await new Promise((done) => setTimeout(done, reply.delay))
    if (reply?.drop) req.destroy()
    else if (reply?.status || reply?.body !== undefined) {
      res.writeHead(reply.status ?? 200, { 'content-type': reply.type ?? 'application/json' })
      res.end(typeof reply.body === 'string' ? reply.body : JSON.stringify(reply.body ?? {}))
    } else await route!.answer({ req, res, url, body: decoded, userId: context.sessions.userOf(req.headers) })
    return true
  }

  /** Takes over the server's websocket upgrades of the GraphQL path; others stay with their owner. */
  function attach(server: Server) {
    const socketServer = new WebSocketServer({ noServer: true })
    serve(
      {
        schema,
        roots: { subscription: rootValue, query: rootValue, mutation: rootValue },
        context: ({ connectionParams }) => ({ userId: context.sessions.userOf(connectionParams ?? {}) }),
        onConnect: ({ connectionParams }) => context.sessions.userOf(connectionParams ?? {}) !== undefined,
        onSubscribe: (_connection, _id, { operationName, variables }) => {
          const body = { operationName, variables }
          control.requests.push({ name: operationName ?? '', url: 'ws', headers: {}, body, at: Date.now() })
        },
      },
      socketServer,
    )
    socketServer.on('connection', (socket) => {
      sockets.add(socket)
      socket.on('close', () => sockets.delete(socket))
    })
    server.on('upgrade', (req, socket, head) => {
      if (new URL(req.url!, 'http://x').pathname === '/graphql')
        socketServer.handleUpgrade(req, socket, head, (ws) => socketServer.emit('connection', ws, req))
    })
  }

  return {
    ...context,
    ...control,
    handle,
    attach,
    execute,
    rootValue,
    /** The websockets that are open at this moment. */
    sockets,
    /** Changes the configuration and tells every signed-in client, as the administrators' pages do. */
    changeSettings(change: Partial<Data['appSettings']>) {
      Object.assign(context.data.appSettings, change)
      context.events.publish('appSettingsChanged', { appId: context.data.appSettings.vapp_id })
    },
  }
}
export type Tenant = ReturnType<typeof createTenant>
