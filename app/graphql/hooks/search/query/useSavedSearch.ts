import { useQuery } from '@apollo/client/react'
import { GET_SAVED_SEARCH } from '~/graphql/gql/src/search/query/getSavedSearch'

interface SavedSearchOptions {
  id?: number
  /** Finds the search that was saved with this very text. */
  searchValue?: string
}

export function useSavedSearch({ id, searchValue }: SavedSearchOptions) {
  const { data, loading, error } = useQuery(GET_SAVED_SEARCH, { variables: { input: { id, searchValue } } })
  return { data: data?.getSavedSearch ?? undefined, loading, error }
}
