import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useCallback } from 'react'
import type { PostTranslationInput } from '~/graphql/gql/generated'
import { GET_POST_LANGUAGE_TRANSLATION } from '~/graphql/gql/src/posts/query/getPostLanguageTranslation'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Has a post and its comments translated. Screens that show the post follow, since they read the same record. */
export function usePostTranslation(fetchPolicy: WatchQueryFetchPolicy = 'cache-first') {
  const [run, { loading, error }] = useLazyQuery(GET_POST_LANGUAGE_TRANSLATION, { fetchPolicy })
  const getTranslation = useCallback(
    async ({ postId, languageTo, limit }: PostTranslationInput) => {
      const { getPostLanguageTranslation } = await run({ variables: { input: { postId, languageTo, limit } } })
      return getPostLanguageTranslation
    },
    [run],
  )
  return { loading, error, getTranslation }
}
