/*
 * Sends changes to one data set. Its number is set after the spread, so the hook's own wins over
 * one in the given fields.
 */
import type { UpdateDataSetInput } from '~/graphql/gql/generated'
import { UPDATE_DATA_SET } from '~/graphql/gql/src/forms/mutation/updateDataSet'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useUpdateDataSet({ dataSetId }: { dataSetId: number }) {
  const [updateDataSet, state] = useChange((client, dataSet: Omit<UpdateDataSetInput, 'dataSetId'>) =>
    sendChange(client, UPDATE_DATA_SET, { input: { ...dataSet, dataSetId } }),
  )
  return { updateDataSet, ...state }
}
