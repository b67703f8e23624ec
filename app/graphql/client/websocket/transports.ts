import { type Client, type ClientOptions, createClient } from 'graphql-ws'

const open = new Set<Client>()
const reconnectListeners = new Set<() => void>()

/**
 * Soon after an outage everybody is back, yet not all in the same moment. The longer it lasts, the less often is asked: a
 * page left open overnight with an ended session is refused each time.
 */
const retryWait = (retries: number) =>
  new Promise<void>((done) => setTimeout(done, Math.min(1000 * 1.3 ** retries, 30_000) * (0.5 + Math.random() / 2)))

/** A websocket that comes back by itself for as long as somebody listens. */
export function openTransport(options: ClientOptions): Client {
  const client = createClient({
    shouldRetry: () => true,
    retryAttempts: Number.POSITIVE_INFINITY,
    retryWait,
    connectionAckWaitTimeout: 10_000,
    on: {
      connected(_socket, _payload, isReturn) {
        if (isReturn) for (const listener of reconnectListeners) listener()
      },
    },
    ...options,
  })
  open.add(client)
  return client
}

/** Runs the listener whenever a websocket is back: what was told meanwhile never came. Returns what ends that. */
export function onReconnect(listener: () => void) {
  reconnectListeners.add(listener)
  return () => void reconnectListeners.delete(listener)
}

/** For a network that was gone: a connection that died with it may look alive for minutes. */
export function reconnectTransports() {
  for (const client of open) client.terminate()
}

/** Ends every operation of the transports so far and closes them. */
export function closeTransports() {
  for (const client of open) Promise.resolve(client.dispose()).catch(() => {}) // it was not connected
  open.clear()
}
