import { DELETE_COLLECTION } from '~/graphql/gql/src/collections/mutation/deleteCollection'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useDeleteCollection() {
  const [deleteCollection, state] = useChange((client, { collectionId }: { collectionId: number }) =>
    sendChange(client, anyAnswer(DELETE_COLLECTION), { collectionId }),
  )
  return { deleteCollection, ...state }
}
