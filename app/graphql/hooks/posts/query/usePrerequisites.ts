import { GET_PREREQUISITES } from '~/graphql/gql/src/posts/query/getPrerequisites'
import { type PagedFetchPolicy, usePagedQuery } from '~/graphql/polyfill/usePagedQuery'

/** The posts that bear a unique id, page by page. */
export function usePrerequisites({ altPostId }: { altPostId: string }, fetchPolicy?: PagedFetchPolicy) {
  const { answer, ...rest } = usePagedQuery(GET_PREREQUISITES, { input: { altPostId }, list: 'postList', fetchPolicy })
  return { ...rest, data: answer?.postList ?? undefined }
}
