import { UPDATE_LANGUAGE_VALUE } from '~/graphql/gql/src/settings/mutation/updateLanguageValue'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export interface LanguageValue {
  /** The phrase's id. */
  key: string
  value: string
  languageId: number
}

/** Changes a phrase, after earlier changes of it. It rejects when the server refuses. */
export const useUpdateLanguageValue = () => {
  const [updateLanguageValue, state] = useChange((client, input: LanguageValue) =>
    inTurn(`phrase ${input.languageId} ${input.key}`, () => sendChange(client, UPDATE_LANGUAGE_VALUE, { input })),
  )
  return { updateLanguageValue, ...state }
}
