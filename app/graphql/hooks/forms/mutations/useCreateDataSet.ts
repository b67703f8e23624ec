import { CREATE_DATA_SET } from '~/graphql/gql/src/forms/mutation/createDataSet'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useCreateDataSet() {
  const [createDataSet, state] = useChange((client, { name }: { name: string }) =>
    sendChange(client, CREATE_DATA_SET, { name }),
  )
  return { createDataSet, ...state }
}
