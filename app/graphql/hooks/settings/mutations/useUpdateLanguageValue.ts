import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { UPDATE_LANGUAGE_VALUE } from '~/graphql/gql/src/settings/mutation/updateLanguageValue'

export interface LanguageValue {
  /** The phrase's id. */
  key: string
  value: string
  languageId: number
}

export const useUpdateLanguageValue = () => {
  const [mutate, { loading, error }] = useMutation(UPDATE_LANGUAGE_VALUE)
  const updateLanguageValue = useCallback(
    ({ key, value, languageId }: LanguageValue) => mutate({ variables: { input: { key, value, languageId } } }),
    [mutate],
  )
  return { updateLanguageValue, loading, error }
}
