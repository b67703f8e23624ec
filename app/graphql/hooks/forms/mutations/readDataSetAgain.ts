import type { ApolloClient } from '@apollo/client'
import { GET_DATA_SET } from '~/graphql/gql/src/forms/query/getDataSet'
import { readAnew } from '~/graphql/polyfill/readAnew'

/** For its count. What was changed has succeeded, whether or not the data set can be read. */
export const readDataSetAgain = (client: ApolloClient, dataSetId: number) =>
  void readAnew(client, { query: GET_DATA_SET, variables: { dataSetId } }).catch(() => {})
