import { UPDATE_LANGUAGE_VALUE } from '~/graphql/gql/src/settings/mutation/updateLanguageValue'
import { parseJSON } from '~/graphql/polyfill/parseJSON'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export interface LanguageValue {
  /** The phrase's id. */
  key: string
  value: string
  languageId: number
}

/** Changes a phrase, also in the table that the client holds. It rejects when the server refuses. */
export const useUpdateLanguageValue = () => {
  const [updateLanguageValue, state] = useChange((client, { key, value, languageId }: LanguageValue) =>
    sendChange(client, UPDATE_LANGUAGE_VALUE, { input: { key, value, languageId } }, (cache) => {
      cache.modify({
        id: cache.identify({ __typename: 'Language', id: languageId }),
        fields: { languageMap: (map) => ({ ...(parseJSON(map) as object), [key]: value }) },
      })
    }),
  )
  return { updateLanguageValue, ...state }
}
