/*
 * Sends a changed collection to the server as it is: the input must carry its own id, for none is
 * added here.
 */
import type { CollectionInput } from '~/graphql/gql/generated'
import { UPDATE_COLLECTION } from '~/graphql/gql/src/collections/mutation/updateCollection'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useUpdateCollection() {
  const [updateCollection, state] = useChange((client, { collection }: { collection: CollectionInput }) =>
    sendChange(client, anyAnswer(UPDATE_COLLECTION), { input: collection }),
  )
  return { updateCollection, ...state }
}
