/*
 * Stores a new collection, and gives the change's state beside the function that sends it.
 * `createOnce` gets two ways to send the same input: a creation, or an update of a record whose id
 * and href it is handed.
 */
import type { CollectionInput } from '~/graphql/gql/generated'
import { CREATE_COLLECTION } from '~/graphql/gql/src/collections/mutation/createCollection'
import { UPDATE_COLLECTION } from '~/graphql/gql/src/collections/mutation/updateCollection'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readShown, useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { readCollections } from '../query/useReadCollection'

export function useCreateCollection() {
  const createOnce = useCreateOnce(
    readCollections,
    ({ value }, sent: CollectionInput) => value === sent.value,
    readShown('GetCollections'),
  )
  // In the update `id` and `href` stand after the spread, so they win over what the input holds
  // under those names.
  const [createCollection, state] = useChange((client, { collection }: { collection: CollectionInput }) =>
    createOnce(
      collection,
      () => sendChange(client, anyAnswer(CREATE_COLLECTION), { input: collection }),
      ({ id, href }) =>
        sendChange(client, anyAnswer(UPDATE_COLLECTION), { input: { ...collection, id: Number(id), href } }),
    ),
  )
  return { createCollection, ...state }
}
