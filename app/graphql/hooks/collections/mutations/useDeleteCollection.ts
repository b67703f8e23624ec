/*
 * Deletes a collection by its id through `deleteOnce`, which gets the change to send, a way to
 * look the collection up, and the caller's `onDeleted`.
 */
import { DELETE_COLLECTION } from '~/graphql/gql/src/collections/mutation/deleteCollection'
import { deleteOnce } from '~/graphql/polyfill/deleteOnce'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readCollection } from '../query/useReadCollection'

export function useDeleteCollection({ onDeleted }: { onDeleted?: () => void } = {}) {
  const [deleteCollection, state] = useChange((client, { collectionId }: { collectionId: number }) =>
    deleteOnce(client, `collection ${collectionId}`, {
      send: () => sendChange(client, anyAnswer(DELETE_COLLECTION), { collectionId }),
      // Gives undefined where the list, read past the cache, has no such id.
      find: () => readCollection(client, collectionId),
      onGone: onDeleted,
    }),
  )
  return { deleteCollection, ...state }
}
