import { useCallback, useMemo } from 'react'
import { GET_SEARCH_RESULTS } from '~/graphql/gql/src/search/query/getSearchResults'
import { useDeletedPosts } from '~/graphql/hooks/posts/query/useDeletedPosts'
import { useLazyPagedQuery } from '~/graphql/polyfill/usePagedQuery'
import { getListItemType, type ListedResult } from '~/types/listedResult'

/** Runs the search that a query string describes. What it found before shows at once, while the server is asked again. */
export function useSearchResults() {
  const [ask, { answer, ...rest }] = useLazyPagedQuery(GET_SEARCH_RESULTS, { list: 'results' })
  const getSearchResults = useCallback((searchValue: string) => ask({ searchValue }), [ask])
  const found = answer?.results as ListedResult[] | undefined
  const deleted = useDeletedPosts()
  const data = useMemo(
    () => found?.filter((result) => getListItemType(result) !== 'post' || !deleted.includes(result.id)),
    [found, deleted],
  )
  return { ...rest, data, getSearchResults }
}
