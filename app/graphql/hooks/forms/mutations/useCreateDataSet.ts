import type { ApolloClient } from '@apollo/client'
import { CREATE_DATA_SET } from '~/graphql/gql/src/forms/mutation/createDataSet'
import { SEARCH } from '~/graphql/gql/src/search/query/search'
import { parseJSON } from '~/graphql/polyfill/parseJSON'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { ownAnswer } from '~/graphql/polyfill/useLazyQuery'
import { SearchEntityType } from '~/types/typesIndex'

/** The server only searches for data sets. */
async function findDataSets(client: ApolloClient, name: string) {
  const { data } = await client.query({
    query: SEARCH,
    variables: { input: { searchText: name, type: SearchEntityType.dataSetName } },
    fetchPolicy: 'no-cache',
    context: ownAnswer,
  })
  const found = data?.searchWithPagination?.results ?? []
  return found.map(({ label, typeSpecificProps }) => ({ id: Number(parseJSON(typeSpecificProps).id), name: label }))
}

export function useCreateDataSet() {
  const createOnce = useCreateOnce(findDataSets, ({ name }, sent) => name === sent)
  const [createDataSet, state] = useChange((client, { name }: { name: string }) =>
    createOnce(name, () => sendChange(client, CREATE_DATA_SET, { name })),
  )
  return { createDataSet, ...state }
}
