import { type Client, type ClientOptions, createClient } from 'graphql-ws'
import { growingPause } from 'kits/http/growingPause'

const open = new Set<Client>()
const reconnectListeners = new Set<() => void>()

const retryWait = (retries: number) => new Promise<void>((done) => setTimeout(done, growingPause(retries)))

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
