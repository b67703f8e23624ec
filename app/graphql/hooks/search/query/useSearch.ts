/*
 * Asks for the results of a text as soon as a component renders with it, and again when the text
 * or a filter changes. It sends no cursor and offers no further pages.
 */
import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { SEARCH } from '~/graphql/gql/src/search/query/search'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import type { SearchEntityType } from '~/types/typesIndex'
import type { SearchEntity } from '../utils/SearchEntity'

interface SearchOptions {
  type: SearchEntityType
  searchText: string
  /** Only what belongs to this room. */
  roomId?: number
  typeSpecificFilters?: Record<string, unknown>
}

/**
 * Shared, so that effects depending on `data` don't run on each render while there are no results.
 */
const nothing: SearchEntity[] = []

/** The first page of what a given text finds. */
export function useSearch(
  { typeSpecificFilters, ...rest }: SearchOptions,
  fetchPolicy: WatchQueryFetchPolicy = 'cache-first',
) {
  const { stringifyJSON } = useStringifyJSON()
  const input = { ...rest, typeSpecificFilters: stringifyJSON(typeSpecificFilters) }
  const { loading, error, data } = useQuery(SEARCH, { variables: { input }, fetchPolicy })
  return { loading, error, data: data?.searchWithPagination?.results ?? nothing }
}
