/*
 * Adds a language to the interface and can find out afterwards whether that worked. The hook sends
 * the change; when its answer got lost, a caller can ask the server for its languages and look for
 * the new one.
 */
import type { ApolloClient } from '@apollo/client'
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { CREATE_NEW_LANGUAGE } from '~/graphql/gql/src/settings/mutation/createNewLanguage'
import { GET_AVAILABLE_LANGUAGES } from '~/graphql/gql/src/settings/query/getAvailableLanguages'
import { readAnew } from '~/graphql/polyfill/readAnew'

export interface NewLanguage {
  name: string
  code: string
  region: string
}

/** For when its answer got lost. */
export async function isLanguageMade(client: ApolloClient, { name, code, region }: NewLanguage) {
  // `no-cache` keeps the answer out of the cache, and an older list can't stand in for it.
  const question = { query: GET_AVAILABLE_LANGUAGES, variables: {}, fetchPolicy: 'no-cache' } as const
  const { data } = await readAnew(client, question)
  // All three must agree: the same code with another region is a different language.
  const isSame = (known: { language: string; code: string; region: string | null }) =>
    known.language === name && known.code === code && known.region === region
  return !!data?.getAvailableLanguages?.some(isSame)
}

/** Reports the server's refusal in `error` instead of rejecting. Any answer without one is a success. */
export const useCreateNewLanguage = () => {
  const [mutate, { loading, error, data }] = useMutation(CREATE_NEW_LANGUAGE, { errorPolicy: 'all' })
  const createNewLanguage = useCallback(
    ({ name, code, region }: NewLanguage) => mutate({ variables: { input: { name, code, region } } }),
    [mutate],
  )
  return { createNewLanguage, loading, error, data }
}
