import type { ApolloClient } from '@apollo/client'
import { isReadRefused } from '~/graphql/client/failurePhrase'
import type { SearchByTypeInput } from '~/graphql/gql/generated'
import { GET_DATA_SET_DATA } from '~/graphql/gql/src/forms/query/getDataSetData'
import { SEARCH } from '~/graphql/gql/src/search/query/search'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { parseJSON } from '~/graphql/polyfill/parseJSON'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { readPages } from '~/graphql/polyfill/usePagedQuery'
import { SearchEntityType } from '~/types/typesIndex'

export interface DataSetValue {
  value?: string | null
  name?: string | null
}

/** Servers tidy what was typed, and hold numbers, too. */
const toText = (content: unknown) => `${content ?? ''}`.trim()
export const isSameText = (one: unknown, other: unknown) => toText(one) === toText(other)

/** The number of a value that was found. */
export const idOfFound = ({ typeSpecificProps }: SearchEntity) =>
  Number.parseInt(parseJSON(typeSpecificProps).id.split('-')[1], 10)

type Filters = SearchByTypeInput['typeSpecificFilters']

async function search(client: ApolloClient, typeSpecificFilters: Filters, { value, name }: DataSetValue) {
  const input = { searchText: toText(name) || toText(value), type: SearchEntityType.dataSet, typeSpecificFilters }
  for await (const { data } of readPages(client, SEARCH, { input, cursor: null })) {
    const { results } = data.searchWithPagination!
    const found = results?.find((entry) => isSameText(parseJSON(entry.typeSpecificProps)?.value, value))
    if (found) return found
  }
}

/**
 * A value as the server has it now. There is no list of them, only a search for their names: it finds similar ones, too, and
 * may go on naming one that was just removed. The filters name the data set.
 */
export async function findDataSetValue(client: ApolloClient, filters: Filters, wanted: DataSetValue) {
  const found = await search(client, filters, wanted)
  if (!found) return undefined
  const variables = { dataSetDataId: idOfFound(found) }
  try {
    const { data } = await readAnew(client, { query: GET_DATA_SET_DATA, variables, fetchPolicy: 'no-cache' })
    return data?.getDataSetData ?? undefined
  } catch (failure) {
    if (isReadRefused(failure)) return undefined
    throw failure
  }
}
