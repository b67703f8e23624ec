import type { Client } from 'graphql-ws'
import { NEWER } from './GraphQLSocket'

/** How long a server may take to let the client in, and to answer a ping. */
const PATIENCE = 20_000
/** Servers of the older subprotocol aren't pinged. Those that give signs of life by themselves do so more often than this. */
const OLDER_SERVERS_SILENCE = 60_000

/** Browsers take minutes to notice that nobody is there any more. Such a connection is ended, and so begun anew. */
export function hangUpWhenSilent(client: Client) {
  let answersPings = false
  /** How long the server is silent at most; 0 where it has promised nothing. */
  let limit = 0
  let timer: ReturnType<typeof setTimeout> | undefined
  const wait = (time: number) => {
    clearTimeout(timer)
    if (time) timer = setTimeout(() => client.terminate(), time)
  }
  client.on('connecting', () => {
    limit = PATIENCE
    wait(limit)
  })
  client.on('connected', (socket, payload) => {
    answersPings = (socket as WebSocket).protocol === NEWER
    limit = Number(payload?.connectionTimeoutMs) || 0 // AppSync names it
    wait(limit)
  })
  client.on('message', ({ type }) => {
    if (type === 'pong' && !answersPings) limit ||= OLDER_SERVERS_SILENCE
    wait(limit)
  })
  client.on('ping', (isReceived) => {
    if (!isReceived && answersPings) wait(PATIENCE)
  })
  client.on('closed', () => wait(0))
}
