import { getSessionKey } from 'kits/session-native/keyStore'

const underWay = new Map<string, Promise<unknown>>()

/**
 * Sends the changes of one kind one after another: of two sent together the later might arrive first. What still waits
 * when the member signs out is not sent, and resolves to nothing.
 */
export function inTurn<Answer>(kind: string, send: () => Promise<Answer>): Promise<Answer | undefined> {
  const session = getSessionKey()
  const start = async () => (getSessionKey() === session ? send() : undefined)
  const turn = (underWay.get(kind) ?? Promise.resolve()).then(start, start)
  underWay.set(kind, turn)
  return turn
}

/**
 * Loads what the changes of a kind lead to. No change waits for it: an answer that may be older than one doesn't count,
 * and is asked for again. Resolves to nothing when the member signs out meanwhile.
 */
export async function betweenTurns<Answer>(kind: string, load: () => Promise<Answer>): Promise<Answer | undefined> {
  const session = getSessionKey()
  for (;;) {
    const lastTurn = underWay.get(kind)
    await lastTurn?.catch(() => {})
    if (getSessionKey() !== session) return undefined
    const answer = await load()
    if (underWay.get(kind) === lastTurn) return answer
  }
}
