import { useDataSet } from '~/graphql/hooks/forms/query/useDataSet'
import { canChoose, dataSetOf } from './canChoose'

/** `canChoose` for who shows it: it follows when the data set is filled or emptied. */
export function useCanChoose(field: Parameters<typeof canChoose>[0], { skip = false } = {}) {
  const dataSetId = skip ? undefined : dataSetOf(field)
  const { data } = useDataSet({ dataSetId, fetchPolicy: 'cache-and-network' })
  return canChoose(field, data?.totalDataCount)
}
