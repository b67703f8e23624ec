import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import type { postDetailsFieldsFragment } from '~/graphql/gql/generated'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

/** The answer of a change is as the server wrote it; the cache has decoded it. */
export function useReadAnsweredPost() {
  const { cache } = useApolloClient()
  return useCallback(
    (post: postDetailsFieldsFragment | null | undefined) =>
      (post &&
        cache.readFragment({
          id: cache.identify(post),
          fragment: POST_DETAILS_FIELDS,
          fragmentName: 'postDetailsFields',
        })) ??
      null,
    [cache],
  )
}
