import { retry } from 'es-toolkit'
import { growingPause } from 'kits/http/growingPause'
import { isSessionDead } from 'kits/session-native/deadSession'
import { getSessionKey } from 'kits/session-native/keyStore'
import { isPhrase } from 'kits/settings-theme/failureText'
import { errorsOf } from '~/graphql/client/errorsOf'

/** Whether the server has answered a read, also without what was asked for, as the client itself finds. */
export const isAnswer = (failure: unknown) => isPhrase(failure) || errorsOf(failure).length > 0

/**
 * Asks again while there is no connection. A refusal is an answer, too, and rejects, as the signal does, and the end of the
 * session: who signs in next asks nothing for this member.
 */
export function untilAnswered<Answer>(ask: () => Promise<Answer>, signal?: AbortSignal) {
  const session = getSessionKey()
  const isOver = () => isSessionDead() || getSessionKey() !== session
  const askAgain = async () => {
    if (isOver()) throw new Error('The session has ended')
    return ask()
  }
  return retry(askAgain, {
    signal,
    delay: (failures) => growingPause(failures, 10_000),
    shouldRetry: (error) => !isOver() && !isAnswer(error),
  })
}
