/*
 * Queries a single value by its id and unwraps it; a null from the server becomes `undefined`, as
 * before the first answer.
 */
import { useQuery } from '@apollo/client/react'
import { GET_DATA_SET_DATA } from '~/graphql/gql/src/forms/query/getDataSetData'

/** One value of a data set. */
export function useDataSetData({ dataSetDataId }: { dataSetDataId: number }) {
  const { loading, error, data, refetch } = useQuery(GET_DATA_SET_DATA, { variables: { dataSetDataId } })
  return { loading, error, data: data?.getDataSetData ?? undefined, refetch }
}
