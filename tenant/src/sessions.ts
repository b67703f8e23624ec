import { randomUUID } from 'node:crypto'
import type { IncomingHttpHeaders } from 'node:http'

export interface SessionKeys {
  session_key: string
  shared_key: string
}

/** Who is signed in. A session counts only when both of its keys come along. */
export function createSessions() {
  const sessions = new Map<string, { userId: number; shared_key: string }>()
  return {
    /** `host` names the tenant within the shared key; without it the client takes its page's own origin. */
    open(userId: number, host?: string): SessionKeys {
      const session_key = randomUUID()
      const shared_key = host ? `${randomUUID()}:${host}` : randomUUID()
      sessions.set(session_key, { userId, shared_key })
      return { session_key, shared_key }
    },
    close: (session_key: string) => sessions.delete(session_key),
    userOf(headers: IncomingHttpHeaders | Record<string, unknown>) {
      const session = sessions.get(String(headers['x-vexlo-session-key']))
      return session && session.shared_key === headers['x-vexlo-shared-key'] ? session.userId : undefined
    },
  }
}
