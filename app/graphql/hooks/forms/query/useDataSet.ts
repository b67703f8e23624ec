import { useQuery } from '@apollo/client/react'
import { GET_DATA_SET } from '~/graphql/gql/src/forms/query/getDataSet'

/** A list that fields let members choose from, without its values. */
export function useDataSet({ dataSetId }: { dataSetId: number }) {
  const { loading, error, data, refetch } = useQuery(GET_DATA_SET, { variables: { dataSetId } })
  return { loading, error, data: data?.getDataSet ?? undefined, refetch }
}
