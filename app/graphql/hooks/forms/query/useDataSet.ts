/*
 * Queries one data set by id and unwraps its record; `undefined` stands for no answer yet as well
 * as for a null one.
 */
import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { GET_DATA_SET } from '~/graphql/gql/src/forms/query/getDataSet'

interface DataSetOptions {
  dataSetId?: number | null
  fetchPolicy?: WatchQueryFetchPolicy
}

/** A list that fields let members choose from, without its values. */
export function useDataSet({ dataSetId, fetchPolicy }: DataSetOptions) {
  // Without an id the query is skipped, so the `!` never sends null. An id of 0 would still be
  // asked for.
  const { loading, error, data, refetch } = useQuery(GET_DATA_SET, {
    variables: { dataSetId: dataSetId! },
    skip: dataSetId == null,
    fetchPolicy,
  })
  return { loading, error, data: data?.getDataSet ?? undefined, refetch }
}

export type DataSet = NonNullable<ReturnType<typeof useDataSet>['data']>
