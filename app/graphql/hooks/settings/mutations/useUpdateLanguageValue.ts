import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { getSessionKey } from 'kits/session-native/keyStore'
import { retractOnce } from 'kits/toasts/retraction'
import { useCallback } from 'react'
import { PhraseError } from '~/_translate/PhraseError'
import { isRefusal } from '~/graphql/client/failurePhrase'
import { UPDATE_LANGUAGE_VALUE } from '~/graphql/gql/src/settings/mutation/updateLanguageValue'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { isAnswer, untilAnswered } from '~/graphql/polyfill/untilAnswered'
import { anyAnswer, sendChange } from '~/graphql/polyfill/useChange'

interface LanguageValue {
  /** The phrase's id. */
  key: string
  value: string
  languageId: number
}

/** How long a text is sent by itself, in ms: later on it might take the place of what a colleague has written since. */
const PATIENCE = 60_000
const tooLate = new PhraseError(
  'phrase_too_late',
  'The server couldn’t be reached for a while, and somebody may have changed the text since. To save yours, open its cell in the language administration and press Enter.',
)

/** What each phrase was last changed to: no older text is sent again over it. */
const newest = new Map<string, LanguageValue>()

/**
 * Resolves to `false`, or nothing, where there is no more to send: the phrase has been changed anew, or given up, or the
 * session has ended.
 */
async function changePhrase(client: ApolloClient, input: LanguageValue, isGivenUp: () => boolean) {
  const phrase = `phrase ${input.languageId} ${input.key}`
  const session = getSessionKey()
  newest.set(phrase, input)
  const end = Date.now() + PATIENCE
  const patience = new AbortController()
  setTimeout(() => patience.abort(tooLate), PATIENCE) // what hangs on a dead line may still arrive once that is back
  const context = { fetchOptions: { signal: patience.signal } }
  const send = () =>
    inTurn(phrase, async () => {
      if (Date.now() >= end) throw tooLate // a device that sleeps stops its timers
      return sendChange(client, anyAnswer(UPDATE_LANGUAGE_VALUE), { input }, undefined, context)
    })
  const isWanted = () => newest.get(phrase) === input && getSessionKey() === session && !isGivenUp()
  const sendAgain = async () => isWanted() && !!(await send())
  try {
    return await send()
  } catch (failure) {
    if (isRefusal(failure)) throw failure
  }
  try {
    return await sendAgain()
  } catch (failure) {
    if (!isAnswer(failure))
      retractOnce(
        failure as object,
        untilAnswered(sendAgain).catch(() => false),
      )
    throw failure
  }
}

/**
 * Changes a phrase, after earlier changes of it. It rejects when the server refuses. Without a state of its own it doesn't
 * draw the table of phrases anew.
 *
 * A text can be stored twice without harm: where only the answer got lost, it is sent once more. While the server can't be
 * asked, it rejects, and `outcomeOf` the failure tells whether the text has arrived in the end. It isn't sent any more after
 * a minute, nor once it `isGivenUp`.
 */
export const useUpdateLanguageValue = () => {
  const client = useApolloClient()
  const updateLanguageValue = useCallback(
    (input: LanguageValue, isGivenUp: () => boolean = () => false) => changePhrase(client, input, isGivenUp),
    [client],
  )
  return { updateLanguageValue }
}
