import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { SendUserInvitesInput } from '~/graphql/gql/generated'
import { SEND_INVITES } from '~/graphql/gql/src/users/mutation/sendInvites'

export function useSendUserInvites() {
  const [mutate, { loading, error }] = useMutation(SEND_INVITES)
  const sendUserInvites = useCallback((input: SendUserInvitesInput) => mutate({ variables: { input } }), [mutate])
  return { sendUserInvites, loading, error }
}
