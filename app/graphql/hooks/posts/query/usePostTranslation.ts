import { useCallback } from 'react'
import type { PostTranslationInput } from '~/graphql/gql/generated'
import { GET_POST_LANGUAGE_TRANSLATION } from '~/graphql/gql/src/posts/query/getPostLanguageTranslation'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Has a post and its comments translated. The cache never hears of it: what it holds is what their authors edit. */
export function usePostTranslation() {
  const [run, { loading, error }] = useLazyQuery(GET_POST_LANGUAGE_TRANSLATION, { fetchPolicy: 'no-cache' })
  const getTranslation = useCallback(
    async ({ postId, languageTo, limit }: PostTranslationInput) => {
      const { getPostLanguageTranslation } = await run({ variables: { input: { postId, languageTo, limit } } })
      return getPostLanguageTranslation
    },
    [run],
  )
  return { loading, error, getTranslation }
}
