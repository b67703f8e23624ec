import { isSessionDead } from './deadSession'
import { getSessionKey } from './keyStore'

type Question = () => Promise<unknown>

let question: Question | undefined
let asked: Promise<unknown> | undefined

/** `ask` puts something small to the server, whose answer ends a dead session by itself. Returns what takes it back. */
export function settleDoubtsBy(ask: Question) {
  question = ask
  return () => {
    if (question === ask) question = undefined
  }
}

/**
 * For a 401 that nobody can be sure of: the session may have ended, or only that address wants other keys. Resolves once
 * the server has told. Whoever doubts meanwhile waits for the same answer.
 */
export function findOutWhetherSessionHolds() {
  if (isSessionDead() || !getSessionKey()) return undefined
  asked ??= question?.()
    .catch(() => {})
    .finally(() => {
      asked = undefined
    })
  return asked
}
