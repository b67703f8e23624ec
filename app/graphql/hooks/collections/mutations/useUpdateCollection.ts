import type { CollectionInput } from '~/graphql/gql/generated'
import { UPDATE_COLLECTION } from '~/graphql/gql/src/collections/mutation/updateCollection'
import { useChange } from '~/graphql/polyfill/useChange'

/** Any answer without an error is a success: what it says means nothing. */
export function useUpdateCollection() {
  const [updateCollection, state] = useChange((client, { collection }: { collection: CollectionInput }) =>
    client.mutate({ mutation: UPDATE_COLLECTION, variables: { input: collection } }),
  )
  return { updateCollection, ...state }
}
