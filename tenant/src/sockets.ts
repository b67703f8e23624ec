import type { Server } from 'node:http'
import { GraphQLError, type GraphQLErrorExtensions } from 'graphql'
import { useServer as serve } from 'graphql-ws/use/ws'
import { type WebSocket, WebSocketServer } from 'ws'
import type { TenantContext } from './context.ts'
import type { createControl } from './control.ts'
import { listenerWith } from './listener.ts'
import { schemaNow } from './schema.ts'

/** GraphQL over websockets: subscriptions, and the mutations that clients send this way. */
export function createSockets(tenant: TenantContext, control: ReturnType<typeof createControl>, rootValue: object) {
  const server = new WebSocketServer({ noServer: true })
  const sockets = server.clients as ReadonlySet<WebSocket>
  const userOf = (params?: Record<string, unknown>) => tenant.sessions.userOf(params ?? {})

  serve(
    {
      schema: schemaNow(),
      roots: { subscription: { ...rootValue }, query: { ...rootValue }, mutation: { ...rootValue } },
      context: ({ connectionParams }) => listenerWith(tenant, connectionParams),
      onConnect({ connectionParams, extra }) {
        control.log({ name: 'websocket', url: 'ws', headers: extra.request.headers, body: connectionParams })
        return userOf(connectionParams) !== undefined
      },
      async onSubscribe({ connectionParams, extra }, _id, { operationName, variables }) {
        const name = operationName ?? ''
        control.log({ name, url: 'ws', headers: extra.request.headers, body: { operationName, variables } })
        const { body, drop } = await control.ordered(name)
        if (drop) extra.socket.terminate()
        const { errors } = (body ?? {}) as { errors?: { message: string; extensions?: GraphQLErrorExtensions }[] }
        if (errors) return errors.map(({ message, extensions }) => new GraphQLError(message, { extensions }))
        if (userOf(connectionParams) === undefined)
          return [new GraphQLError('Not signed in', { extensions: { code: 'UNAUTHENTICATED' } })]
      },
    },
    server,
  )

  let isReachable = true
  function dropSockets() {
    for (const socket of sockets) socket.terminate()
  }

  return {
    /** The websockets that are open at this moment. */
    sockets,
    /** Breaks every websocket off, as a network that fails does. */
    dropSockets,
    /** Keeps all websockets away until the returned function is called: what happens meanwhile is told to nobody. */
    loseSockets() {
      isReachable = false
      dropSockets()
      return () => {
        isReachable = true
      }
    },
    /** Takes over the server's websocket upgrades of the GraphQL path; others stay with their owner. */
    attach(http: Server) {
      http.on('upgrade', (req, socket, head) => {
        if (req.url?.split('?')[0] !== '/graphql') return
        if (!isReachable) socket.destroy()
        else server.handleUpgrade(req, socket, head, (ws) => server.emit('connection', ws, req))
      })
    },
  }
}
