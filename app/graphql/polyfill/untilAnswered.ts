import { CombinedGraphQLErrors } from '@apollo/client'
import { retry } from 'es-toolkit'
import { isSessionDead } from 'kits/session-native/deadSession'
import { getSessionKey } from 'kits/session-native/keyStore'
import { isPhrase } from 'kits/settings-theme/failureText'
import { isClearRefusal, isLineLost } from '~/graphql/client/failurePhrase'
import { growingPauses } from '~/graphql/client/growingPauses'

/** Whether asking again would bring the same: the server has answered a read, also by a refusal or without what was asked for. */
export const isAnswer = (failure: unknown) =>
  isPhrase(failure) || CombinedGraphQLErrors.is(failure) || isClearRefusal(failure)

/** In ms. Without a line nobody hears the question; a server in trouble hears those of all open pages. */
const longestPause = (failure: unknown) => (isLineLost(failure) ? 10_000 : 30_000)

/**
 * Asks again while there is no connection, or the server has trouble of its own. A refusal is an answer, too, and rejects, as
 * the signal does, and the end of the session: who signs in next asks nothing for this member. Who begins anew at each return
 * of the news goes on with the same pauses.
 */
export function untilAnswered<Answer>(ask: () => Promise<Answer>, signal?: AbortSignal, nextPause = growingPauses()) {
  const session = getSessionKey()
  const isOver = () => isSessionDead() || getSessionKey() !== session
  const askAgain = async () => {
    if (isOver()) throw new Error('The session has ended')
    return ask()
  }
  return retry(askAgain, {
    signal,
    delay: (_, error) => nextPause(longestPause(error)),
    shouldRetry: (error) => !isOver() && !isAnswer(error),
  })
}
