import type { IncomingHttpHeaders } from 'node:http'

export interface LoggedRequest {
  /** `GET /app_settings.json`, or the name of a GraphQL operation. */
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
  /** How often; for ever when absent. */
  times?: number
}

/** For tests: what reached the server, and how it is to misbehave. */
export function createControl() {
  const requests: LoggedRequest[] = []
  const replies = new Map<string, Reply>()
  return {
    requests,
    /** The requests of a name, in the order in which they came. */
    received: (name: string) => requests.filter((request) => request.name === name),
    /** Answers the named request in this way until the returned function is called or `times` have passed. */
    reply(name: string, reply: Reply) {
      replies.set(name, { ...reply })
      return () => void replies.delete(name)
    },
    take(name: string): Reply | undefined {
      const reply = replies.get(name)
      if (reply?.times !== undefined && --reply.times <= 0) replies.delete(name)
      return reply
    },
  }
}
