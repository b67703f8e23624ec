/*
 * Builds a finder that looks records up by name through the search, bypassing the cache, so that
 * callers can tell whether one exists.
 */
import type { ApolloClient } from '@apollo/client'
import { SEARCH } from '~/graphql/gql/src/search/query/search'
import { readAnew } from '~/graphql/polyfill/readAnew'
import type { SearchEntityType } from '~/types/typesIndex'

/** For records that the server has no list of, only a search. */
export const findByName = (type: SearchEntityType) => async (client: ApolloClient, sent: { name?: string | null }) => {
  const { data } = await readAnew(client, {
    query: SEARCH,
    variables: { input: { searchText: sent.name ?? '', type } },
    fetchPolicy: 'no-cache',
  })
  const found = data?.searchWithPagination?.results ?? []
  // The number is taken from behind the first dash of the id: "x-12" gives 12.
  return found.map(({ id, label: name }) => ({ id: Number(id.split('-')[1]), name }))
}
