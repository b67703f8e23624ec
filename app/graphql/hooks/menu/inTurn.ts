import { getSessionKey } from 'kits/session-native/keyStore'

const underWay = new Map<string, Promise<unknown>>()

/**
 * Sends the requests of one kind one after another: of two sent together the later might arrive first. What still waits
 * when the member signs out is not sent, and resolves to nothing.
 */
export function inTurn<Answer>(kind: string, send: () => Promise<Answer>): Promise<Answer | undefined> {
  const session = getSessionKey()
  const start = async () => (getSessionKey() === session ? send() : undefined)
  const turn = (underWay.get(kind) ?? Promise.resolve()).then(start, start)
  underWay.set(kind, turn)
  return turn
}
