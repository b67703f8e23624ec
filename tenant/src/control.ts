import type { IncomingHttpHeaders } from 'node:http'

export interface LoggedRequest {
  /** `GET /app_settings.json`, the name of a GraphQL operation, or `websocket` for a new connection. */
  name: string
  url: string
  headers: IncomingHttpHeaders
  body?: unknown
  at: number
}

/** How a named request is answered instead of by the tenant: late, with another status or body, or not at all. */
export interface Reply {
  delay?: number
  status?: number
  type?: string
  body?: unknown
  /** GraphQL operations only: the message of an error in place of data. */
  error?: string
  drop?: boolean
  /** Sends the asker on to this address. */
  redirect?: string
  /** How often; for ever when absent. */
  times?: number
}

/** For tests: what reached the server, and how it is to misbehave. */
export function createControl() {
  const requests: LoggedRequest[] = []
  const replies = new Map<string, Reply>()
  return {
    requests,
    log: (request: Omit<LoggedRequest, 'at'>) => void requests.push({ ...request, at: Date.now() }),
    /** The requests of a name, in the order in which they came. */
    received: (name: string) => requests.filter((request) => request.name === name),
    /** Answers the named request in this way until the returned function is called or `times` have passed. */
    reply(name: string, { error, ...reply }: Reply) {
      const body = error === undefined ? reply.body : { errors: [{ message: error, path: [name] }], data: null }
      replies.set(name, { ...reply, body })
      return () => void replies.delete(name)
    },
    /** What a test ordered for this request, once its delay has passed. */
    async ordered(name: string): Promise<Reply> {
      const reply = replies.get(name) ?? {}
      if (reply.times !== undefined && --reply.times <= 0) replies.delete(name)
      if (reply.delay) await new Promise((done) => setTimeout(done, reply.delay))
      return reply
    },
  }
}
