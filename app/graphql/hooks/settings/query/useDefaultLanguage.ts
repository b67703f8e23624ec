/*
 * Reads the default phrase table, parsed once per answer.
 */
import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import { GET_DEFAULT_LANGUAGE } from '~/graphql/gql/src/settings/query/getDefaultLanguage'
import { parseJSON } from '~/graphql/polyfill/parseJSON'

/** The phrase table from which a language takes what it lacks. */
export const useDefaultLanguage = () => {
  // Shows a cached table at once and still asks the server.
  const { loading, error, data, refetch } = useQuery(GET_DEFAULT_LANGUAGE, { fetchPolicy: 'cache-and-network' })
  const phrases = useMemo(() => (parseJSON(data?.getDefaultLanguage) ?? {}) as Record<string, string>, [data])
  // `data` is `{}` before an answer too; `isAnswered` tells the two apart.
  return { loading, error, data: phrases, isAnswered: !!data?.getDefaultLanguage, refetch }
}
