import type { CollectionInput } from '~/graphql/gql/generated'
import { CREATE_COLLECTION } from '~/graphql/gql/src/collections/mutation/createCollection'
import { UPDATE_COLLECTION } from '~/graphql/gql/src/collections/mutation/updateCollection'
import { useChange } from '~/graphql/polyfill/useChange'
import { readShown, useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { readCollections } from '../query/useReadCollection'

/** Any answer without an error is a success: what it says means nothing. */
export function useCreateCollection() {
  const createOnce = useCreateOnce(
    readCollections,
    ({ value }, sent: CollectionInput) => value === sent.value,
    readShown('GetCollections'),
  )
  const [createCollection, state] = useChange((client, { collection }: { collection: CollectionInput }) =>
    createOnce(
      collection,
      () => client.mutate({ mutation: CREATE_COLLECTION, variables: { input: collection } }),
      ({ id, href }) =>
        client.mutate({ mutation: UPDATE_COLLECTION, variables: { input: { ...collection, id: Number(id), href } } }),
    ),
  )
  return { createCollection, ...state }
}
