import { REMOVE_DATA_SET_VALUE } from '~/graphql/gql/src/forms/mutation/removeDataSetValue'
import { deleteOnce } from '~/graphql/polyfill/deleteOnce'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { type DataSetValue, findDataSetValue } from './findDataSetValue'
import { readDataSetAgain } from './readDataSetAgain'

interface RemoveDataSetValueOptions {
  dataSetId: number
  /** Hears that the value is gone, also where the answer got lost and the member has gone on meanwhile. */
  onRemoved?: () => void
}

/** Rejects where the server answers with no, unless the value is gone. */
export function useRemoveDataSetValue({ dataSetId, onRemoved }: RemoveDataSetValueOptions) {
  const { stringifyJSON } = useStringifyJSON()
  const [removeDataSetValue, state] = useChange((client, removed: DataSetValue) => {
    const { value } = removed
    return deleteOnce(client, `value ${value} of data set ${dataSetId}`, {
      send: () => sendChange(client, REMOVE_DATA_SET_VALUE, { input: { dataSetId, value } }),
      find: () => findDataSetValue(client, stringifyJSON({ data_set_id_i: dataSetId }), removed),
      onGone() {
        readDataSetAgain(client, dataSetId)
        onRemoved?.()
      },
    })
  })
  return { removeDataSetValue, ...state }
}
