/*
 * Serves GraphQL subscriptions over WebSockets. A client opens with `connection_init` and then
 * sends a `start` with an id for each subscription; its events go out as `data` under that id
 * until a `stop`, the end of the stream or the end of the connection. The returned server listens
 * on no port, so the caller has to hand it the upgrade requests and emit 'connection' itself.
 */
import type { IncomingMessage } from 'node:http'
import { type ExecutionResult, type GraphQLSchema, parse, subscribe } from 'graphql'
import { type WebSocket, WebSocketServer } from 'ws'
import type { TenantContext } from './context.ts'
import type { createControl } from './control.ts'
import { listenerWith } from './listener.ts'

interface Start {
  /**
   * JSON text with the `query` and its `variables`, which `start` parses.
   */
  data: string
  extensions?: { authorization?: Record<string, unknown> }
}

const keyOf = (req: IncomingMessage) => {
  // Browsers can't set headers on a WebSocket, so the key travels as an offered subprotocol:
  // "header-" followed by JSON in base64url. Without one the result is undefined, which equals no
  // key.
  const [, header] = /header-([\w-]+)/.exec(req.headers['sec-websocket-protocol'] ?? '') ?? []
  return header && JSON.parse(Buffer.from(header, 'base64url').toString())['x-api-key']
}

/** Subscriptions in AppSync's realtime protocol: the key opens the connection and each subscription. */
export function createAppSyncSockets(
  tenant: TenantContext & ReturnType<typeof createControl> & { rootValue: object },
  schema: GraphQLSchema,
  key: string,
) {
  // Picks the real protocol from those offered, so the entry with the key is never sent back.
  const server = new WebSocketServer({ noServer: true, handleProtocols: () => 'graphql-ws' })

  async function start(send: (type: string, payload?: unknown) => void, { data, extensions }: Start) {
    const { query, variables } = JSON.parse(data)
    const document = parse(query)
    const [definition] = document.definitions
    const name = (definition && 'name' in definition && definition.name?.value) || ''
    const authorization = extensions?.authorization ?? {}
    tenant.log({ name, url: 'ws /appsync/graphql/realtime', headers: {}, body: { variables, authorization } })
    const contextValue = listenerWith(tenant, authorization)
    // Returns nothing after an error, which tells `answer` that there is no stream to read.
    if (authorization['x-api-key'] !== key || contextValue.userId === undefined)
      return void send('error', { errors: [{ errorType: 'UnauthorizedException', message: 'Not signed in' }] })
    const { rootValue } = tenant
    const events = await subscribe({ schema, document, rootValue, contextValue, variableValues: variables })
    // `subscribe` resolves to a result with errors instead of a stream when the subscription can't
    // be set up.
    if ('errors' in events) return void send('error', { errors: events.errors })
    send('start_ack')
    return events as AsyncIterableIterator<ExecutionResult>
  }

  server.on('connection', (socket: WebSocket, req: IncomingMessage) => {
    // The open streams of this connection by the client's id, so that 'stop' and 'close' can end
    // them.
    const running = new Map<string, AsyncIterableIterator<ExecutionResult>>()
    socket.on('close', () => {
      // Without this the streams would go on listening for a client that has left.
      for (const events of running.values()) void events.return?.()
    })
    const answer = async (text: string) => {
      const { type, id, payload } = JSON.parse(text)
      const send = (type: string, payload?: unknown) => socket.send(JSON.stringify({ type, id, payload }))
      if (type === 'connection_init') {
        if (keyOf(req) === key) return send('connection_ack', { connectionTimeoutMs: 300_000 })
        send('connection_error', { errors: [{ errorType: 'UnauthorizedException', message: 'Wrong key' }] })
        return socket.close(1008)
      }
      // Ending the stream also ends the loop below, in the call that handled its 'start'; that
      // call then removes the id and sends 'complete'.
      if (type === 'stop') return void running.get(id)?.return?.()
      const events = type === 'start' && (await start(send, payload))
      if (!events) return
      running.set(id, events)
      // Stays here as long as the subscription lives. Other messages are still handled, as each
      // has its own call of `answer`.
      for await (const event of events) send('data', event)
      running.delete(id)
      // The loop also ends when the connection closes, and then nobody is left to tell.
      if (socket.readyState === socket.OPEN) send('complete')
    }
    socket.on('message', (text) => {
      answer(text.toString()).catch(() => socket.close(1011)) // one odd message must not end the server
    })
  })
  return server
}
