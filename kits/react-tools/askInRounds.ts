/**
 * For an answer that has to be newer than the question: whoever asks while one is under way waits for the next one, together
 * with all who do so.
 */
export function askInRounds<Answer>(ask: () => Promise<Answer>) {
  let last: Promise<unknown> = Promise.resolve()
  let next: Promise<Answer> | undefined
  return () => {
    if (next) return next
    const round = last.then(() => {
      next = undefined
      return ask()
    })
    next = round
    last = round.catch(() => {})
    return round
  }
}
