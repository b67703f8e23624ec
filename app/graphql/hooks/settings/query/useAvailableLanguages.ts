import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import { serversWord } from '~/graphql/client/freshRecordLink'
import type { GetAvailableLanguagesQuery } from '~/graphql/gql/generated'
import { GET_AVAILABLE_LANGUAGES } from '~/graphql/gql/src/settings/query/getAvailableLanguages'
import { parseJSON } from '~/graphql/polyfill/parseJSON'

type LanguageRecord = NonNullable<GetAvailableLanguagesQuery['getAvailableLanguages']>[number]
export interface AvailableLanguage extends LanguageRecord {
  /** Phrase id to text. */
  languageMap: Record<string, string>
}

/** The languages of the interface, each with its phrase table. These are too large to be compared by the cache. */
export const useAvailableLanguages = () => {
  const { loading, error, data, refetch } = useQuery(GET_AVAILABLE_LANGUAGES, {
    fetchPolicy: 'no-cache',
    context: serversWord,
  })
  const languages = useMemo(
    () =>
      (data?.getAvailableLanguages ?? []).map((language): AvailableLanguage => {
        return { ...language, languageMap: (parseJSON(language.languageMap) ?? {}) as Record<string, string> }
      }),
    [data],
  )
  return { loading, error, data: languages, isAnswered: !!data, refetch }
}
