import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import { GET_AVAILABLE_LANGUAGES } from '~/graphql/gql/src/settings/query/getAvailableLanguages'
import { parseJSON } from '~/graphql/polyfill/parseJSON'

/** The languages of the interface, each with its phrase table. */
export const useAvailableLanguages = () => {
  const { loading, error, data, refetch } = useQuery(GET_AVAILABLE_LANGUAGES)
  const languages = useMemo(
    () =>
      (data?.getAvailableLanguages ?? []).map((language) => ({
        ...language,
        languageMap: (parseJSON(language.languageMap) ?? {}) as Record<string, string>,
      })),
    [data],
  )
  return { loading, error, data: languages, refetch }
}
