import { delay } from 'es-toolkit'
import type { AddDataSetValueInput } from '~/graphql/gql/generated'
import { ADD_DATA_SET_VALUE } from '~/graphql/gql/src/forms/mutation/addDataSetValue'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { readListIfGone, sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { findDataSetValue, isSameText } from './findDataSetValue'
import { readDataSetAgain } from './readDataSetAgain'

/** How long it may take, in ms, until a search knows of a new value. */
const INDEXING = 1500

/** Rejects where the server answers with no. */
export function useAddDataSetValue({ dataSetId }: { dataSetId: number }) {
  const { stringifyJSON } = useStringifyJSON()
  const [addDataSetValue, state] = useChange((client, written: Omit<AddDataSetValueInput, 'dataSetId'>) => {
    const input = { ...written, dataSetId, options: stringifyJSON(written.options) }
    const isThere = async () => {
      const found = await findDataSetValue(client, stringifyJSON({ data_set_id_i: dataSetId }), written)
      return !!found && (!written.name || isSameText(found.name, written.name)) // else it was there before
    }
    const isAdded = async () => {
      if (await isThere()) return true
      await delay(INDEXING)
      return isThere()
    }
    const readCount = () => readDataSetAgain(client, dataSetId)
    // one that is refused may be there already, by a colleague or because the browser has sent it twice
    const send = () => readListIfGone(sendChange(client, ADD_DATA_SET_VALUE, { input }), readCount)
    return changeOnce(client, `new value ${JSON.stringify(input)}`, send, isAdded, readCount)
  })
  return { addDataSetValue, ...state }
}
