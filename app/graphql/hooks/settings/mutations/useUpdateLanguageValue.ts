import { useApolloClient } from '@apollo/client/react'
import { getSessionKey } from 'kits/session-native/keyStore'
import { retractOnce } from 'kits/toasts/retraction'
import { useCallback } from 'react'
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

/** What each phrase was last changed to: no older text is sent again over it. */
const newest = new Map<string, LanguageValue>()

/**
 * Changes a phrase, after earlier changes of it. It rejects when the server refuses. Without a state of its own it doesn't
 * draw the table of phrases anew.
 *
 * A text can be stored twice without harm. So where only the answer got lost, it is sent once more: at once, or as soon as
 * the server can be asked. Then the failure is told meanwhile, and `outcomeOf` knows what has come of it. It resolves to
 * nothing, or false, when the text isn't sent any more: the phrase has been changed since, or the session has ended.
 */
export const useUpdateLanguageValue = () => {
  const client = useApolloClient()
  const updateLanguageValue = useCallback(
    async (input: LanguageValue) => {
      const phrase = `phrase ${input.languageId} ${input.key}`
      const session = getSessionKey()
      newest.set(phrase, input)
      const send = () => inTurn(phrase, () => sendChange(client, anyAnswer(UPDATE_LANGUAGE_VALUE), { input }))
      const sendAgain = async () => newest.get(phrase) === input && getSessionKey() === session && !!(await send())
      const sendOnceReachable = () =>
        untilAnswered(() => sendAgain().catch((failure) => !isRefusal(failure) && Promise.reject(failure)))
      try {
        return await send()
      } catch (failure) {
        if (isRefusal(failure)) throw failure
        try {
          return await sendAgain()
        } catch (second) {
          if (isRefusal(second)) throw second
          if (!isAnswer(second))
            retractOnce(
              failure as object,
              sendOnceReachable().catch(() => false),
            )
          throw failure
        }
      }
    },
    [client],
  )
  return { updateLanguageValue }
}
