import { randomUUID } from 'node:crypto'
import type { IncomingHttpHeaders } from 'node:http'

export interface SessionKeys {
  session_key: string
  shared_key: string
}

/** Who is signed in. A session counts only when both of its keys come along. */
export function createSessions(origin: string) {
  const sessions = new Map<string, { userId: number; openedBy: number; shared_key: string }>()
  // The host in a shared key leads the client to port 8080 of this machine or to https; without one it stays where it is.
  const host = origin === 'http://localhost:8080' ? ':localhost' : ''
  return {
    /** By their keys. */
    all: sessions,
    /** Others may act as a member: then it is also a session of theirs. */
    open(userId: number, openedBy = userId): SessionKeys {
      const session_key = randomUUID()
      const shared_key = `${randomUUID()}${host}`
      sessions.set(session_key, { userId, openedBy, shared_key })
      return { session_key, shared_key }
    },
    close: (session_key: string) => sessions.delete(session_key),
    /** Ends every session of a member, as signing out of all devices does. */
    revoke(userId: number) {
      for (const [key, session] of sessions)
        if (session.userId === userId || session.openedBy === userId) sessions.delete(key)
    },
    userOf(headers: IncomingHttpHeaders | Record<string, unknown>) {
      const session = sessions.get(String(headers['x-vexlo-session-key']))
      return session && session.shared_key === headers['x-vexlo-shared-key'] ? session.userId : undefined
    },
  }
}
