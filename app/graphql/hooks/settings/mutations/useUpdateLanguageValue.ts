import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { UPDATE_LANGUAGE_VALUE } from '~/graphql/gql/src/settings/mutation/updateLanguageValue'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { anyAnswer, sendChange } from '~/graphql/polyfill/useChange'

interface LanguageValue {
  /** The phrase's id. */
  key: string
  value: string
  languageId: number
}

/**
 * Changes a phrase, after earlier changes of it. It rejects when the server refuses. Without a state of its own it doesn't
 * draw the table of phrases anew.
 */
export const useUpdateLanguageValue = () => {
  const client = useApolloClient()
  const updateLanguageValue = useCallback(
    (input: LanguageValue) =>
      inTurn(`phrase ${input.languageId} ${input.key}`, () =>
        sendChange(client, anyAnswer(UPDATE_LANGUAGE_VALUE), { input }),
      ),
    [client],
  )
  return { updateLanguageValue }
}
