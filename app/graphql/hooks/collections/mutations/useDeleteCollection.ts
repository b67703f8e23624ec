import { DELETE_COLLECTION } from '~/graphql/gql/src/collections/mutation/deleteCollection'
import { useChange } from '~/graphql/polyfill/useChange'

export function useDeleteCollection() {
  const [deleteCollection, state] = useChange((client, { collectionId }: { collectionId: number }) =>
    client.mutate({ mutation: DELETE_COLLECTION, variables: { collectionId } }),
  )
  return { deleteCollection, ...state }
}
