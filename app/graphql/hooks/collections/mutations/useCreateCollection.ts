import type { CollectionInput } from '~/graphql/gql/generated'
import { CREATE_COLLECTION } from '~/graphql/gql/src/collections/mutation/createCollection'
import { useChange } from '~/graphql/polyfill/useChange'

/** Any answer without an error is a success: what it says means nothing. */
export function useCreateCollection() {
  const [createCollection, state] = useChange((client, { collection }: { collection: CollectionInput }) =>
    client.mutate({ mutation: CREATE_COLLECTION, variables: { input: collection } }),
  )
  return { createCollection, ...state }
}
