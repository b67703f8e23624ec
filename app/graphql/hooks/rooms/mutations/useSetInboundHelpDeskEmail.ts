/*
 * Wraps the mutation for a folder's inbound address in a function that takes just the email.
 */
import { useCallback } from 'react'
import { SET_INBOUND_EMAIL } from '~/graphql/gql/src/rooms/mutation/setInboundEmail'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'
import type { FolderOfRoom } from './useFolderSubscriptionSwitch'

/** Sets the address from which a help desk's folder gets its mails. */
export function useSetInboundHelpDeskEmail({ roomId, folderId }: FolderOfRoom) {
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(SET_INBOUND_EMAIL)
  // Ids may come as strings, and the input gets numbers: '7' goes out as 7. The function changes
  // identity with the room or folder.
  const setInboundEmail = useCallback(
    (email: string) => mutate({ variables: { input: { roomId: Number(roomId), folderId: Number(folderId), email } } }),
    [mutate, roomId, folderId],
  )
  return { setInboundEmail, loading, error }
}
