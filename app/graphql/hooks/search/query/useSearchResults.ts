import { useCallback } from 'react'
import { GET_SEARCH_RESULTS } from '~/graphql/gql/src/search/query/getSearchResults'
import { useLazyPagedQuery } from '~/graphql/polyfill/usePagedQuery'
import type { ListedResult } from '~/types/listedResult'

/** Runs the search that a query string describes. What it found before shows at once, while the server is asked again. */
export function useSearchResults() {
  const [ask, { answer, ...rest }] = useLazyPagedQuery(GET_SEARCH_RESULTS, { list: 'results' })
  const getSearchResults = useCallback((searchValue: string) => ask({ searchValue }), [ask])
  return { ...rest, data: answer?.results as ListedResult[] | undefined, getSearchResults }
}
