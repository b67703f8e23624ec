import { CREATE_COLLECTION } from '~/graphql/gql/src/collections/mutation/createCollection'
import { useChange } from '~/graphql/polyfill/useChange'
import { cleanCollectionForSaving, type WrittenCollection } from './cleanCollectionForSaving'

/** Any answer without an error is a success: what it says means nothing. */
export function useCreateCollection() {
  const [createCollection, state] = useChange((client, { collection }: { collection: WrittenCollection }) =>
    client.mutate({ mutation: CREATE_COLLECTION, variables: { input: cleanCollectionForSaving(collection) } }),
  )
  return { createCollection, ...state }
}
