import type { AddDataSetValueInput } from '~/graphql/gql/generated'
import { ADD_DATA_SET_VALUE } from '~/graphql/gql/src/forms/mutation/addDataSetValue'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { readDataSetAgain } from './readDataSetAgain'

/** Rejects where the server answers with no. */
export function useAddDataSetValue({ dataSetId }: { dataSetId: number }) {
  const { stringifyJSON } = useStringifyJSON()
  const [addDataSetValue, state] = useChange(
    async (client, { options, ...rest }: Omit<AddDataSetValueInput, 'dataSetId'>) => {
      await sendChange(client, ADD_DATA_SET_VALUE, {
        input: { ...rest, dataSetId, options: stringifyJSON(options) },
      })
      readDataSetAgain(client, dataSetId)
    },
  )
  return { addDataSetValue, ...state }
}
