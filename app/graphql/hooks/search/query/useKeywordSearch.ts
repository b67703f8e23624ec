import { useCallback } from 'react'
import { GET_KEYWORD_SEARCH_RESULTS } from '~/graphql/gql/src/search/query/getKeywordSearchResults'
import { useLazyPagedQuery } from '~/graphql/polyfill/usePagedQuery'

/** Finds things of all kinds by one text. What it found before shows at once, while the server is asked again. */
export function useKeywordSearch() {
  const [ask, { answer, previousAnswer, ...rest }] = useLazyPagedQuery(GET_KEYWORD_SEARCH_RESULTS, {
    list: 'results',
  })
  const getKeywordSearchResults = useCallback((keyword: string) => ask({ keyword }), [ask])
  return {
    ...rest,
    data: answer?.results ?? undefined,
    /** What the keyword before this one had found. */
    previous: previousAnswer?.results ?? undefined,
    getKeywordSearchResults,
  }
}
