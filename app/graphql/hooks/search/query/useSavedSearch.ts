import { skipToken, useQuery } from '@apollo/client/react'
import { GET_SAVED_SEARCH } from '~/graphql/gql/src/search/query/getSavedSearch'

interface SavedSearchOptions {
  id?: number
  /** Finds the search that was saved with this very text. */
  searchValue?: string
}

/** With neither option it waits. */
export function useSavedSearch({ id, searchValue }: SavedSearchOptions) {
  const isKnown = id !== undefined || searchValue !== undefined
  const { data, previousData, loading, error, refetch } = useQuery(
    GET_SAVED_SEARCH,
    isKnown ? { variables: { input: { id, searchValue } }, fetchPolicy: 'cache-and-network' } : skipToken,
  )
  return {
    data: data?.getSavedSearch ?? undefined,
    /** What the options before these had found. */
    previous: previousData?.getSavedSearch ?? undefined,
    loading: loading || !isKnown,
    error,
    refetch,
  }
}
