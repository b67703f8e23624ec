import { UPDATE_COLLECTION } from '~/graphql/gql/src/collections/mutation/updateCollection'
import { useChange } from '~/graphql/polyfill/useChange'
import { cleanCollectionForSaving, type WrittenCollection } from './cleanCollectionForSaving'

/** Any answer without an error is a success: what it says means nothing. */
export function useUpdateCollection() {
  const [updateCollection, state] = useChange((client, { collection }: { collection: WrittenCollection }) =>
    client.mutate({ mutation: UPDATE_COLLECTION, variables: { input: cleanCollectionForSaving(collection) } }),
  )
  return { updateCollection, ...state }
}
