import type { IncomingHttpHeaders } from 'node:http'

export interface LoggedRequest {
  /** `GET /app_settings.json`, the name of a GraphQL operation, or `websocket` for a new connection. */
  name: string
  url: string
  headers: IncomingHttpHeaders
  body?: unknown
  /** The name of the file that an upload brings. */
  file?: string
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
  /** Beside `error`: the fields of the post that it is about, each with its own message. */
  fields?: Record<string, string>
  drop?: boolean
  /** It is done, but the line breaks before the answer has come through. */
  isAnswerLost?: boolean
  /** Sends the asker on to this address. */
  redirect?: string
  /** How often; for ever when absent. */
  times?: number
  /** So many are answered for real before. */
  after?: number
}

/** Errors travel as the body of an answer. */
function withBody(name: string, { error: message, fields, ...reply }: Reply) {
  if (message === undefined) return reply
  const errors = Object.entries(fields ?? {}).map(([inputName, message]) => ({
    type: 'InvalidFormValue',
    inputName,
    message,
  }))
  const extensions = fields && { errors }
  return { ...reply, body: { errors: [{ message, path: [name], extensions }], data: null } }
}

/** For tests: what reached the server, and how it is to misbehave. */
export function createControl() {
  const requests: LoggedRequest[] = []
  const replies = new Map<string, Reply & { released?: Promise<void> }>()
  return {
    requests,
    log: (request: Omit<LoggedRequest, 'at'>) => void requests.push({ ...request, at: Date.now() }),
    /** The requests of a name, or the uploads of a file, in the order in which they came. */
    received: (name: string) => requests.filter((request) => request.name === name || request.file === name),
    /**
     * Answers the named request in this way until the returned function is called or `times` have passed. Uploads also go
     * by the name of their file.
     */
    reply(name: string, reply: Reply) {
      replies.set(name, withBody(name, reply))
      return () => void replies.delete(name)
    },
    /** Keeps the named requests waiting until the returned function is called; then they are answered in this way. */
    hold(name: string, reply: Reply = {}) {
      let release = () => {}
      const released = new Promise<void>((done) => {
        release = done
      })
      replies.set(name, { ...withBody(name, reply), released })
      return () => {
        replies.delete(name)
        release()
      }
    },
    /** What a test ordered for this request, once its delay has passed. */
    async ordered(request: string, file?: string): Promise<Reply> {
      const name = file !== undefined && replies.has(file) ? file : request
      const reply = replies.get(name) ?? {}
      if (reply.after) {
        reply.after--
        return {}
      }
      if (reply.times !== undefined && --reply.times <= 0) replies.delete(name)
      await reply.released
      if (reply.delay) await new Promise((done) => setTimeout(done, reply.delay))
      return reply
    },
  }
}
