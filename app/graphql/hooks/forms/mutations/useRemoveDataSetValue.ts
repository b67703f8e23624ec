import type { RemoveDataSetValueInput } from '~/graphql/gql/generated'
import { REMOVE_DATA_SET_VALUE } from '~/graphql/gql/src/forms/mutation/removeDataSetValue'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readDataSetAgain } from './readDataSetAgain'

/** Rejects where the server answers with no. */
export function useRemoveDataSetValue({ dataSetId }: { dataSetId: number }) {
  const [removeDataSetValue, state] = useChange(
    async (client, { value }: Omit<RemoveDataSetValueInput, 'dataSetId'>) => {
      await sendChange(client, REMOVE_DATA_SET_VALUE, { input: { dataSetId, value } })
      readDataSetAgain(client, dataSetId)
    },
  )
  return { removeDataSetValue, ...state }
}
