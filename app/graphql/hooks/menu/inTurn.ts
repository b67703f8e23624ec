const underWay = new Map<string, Promise<unknown>>()

/** Sends the requests of one kind one after another: of two sent together the later might arrive first. */
export function inTurn<Answer>(kind: string, send: () => Promise<Answer>): Promise<Answer> {
  const turn = (underWay.get(kind) ?? Promise.resolve()).then(send, send)
  underWay.set(kind, turn)
  return turn
}
