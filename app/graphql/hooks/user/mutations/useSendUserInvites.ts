import type { SendUserInvitesInput } from '~/graphql/gql/generated'
import { SEND_INVITES } from '~/graphql/gql/src/users/mutation/sendInvites'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useSendUserInvites() {
  const [sendUserInvites, { loading, error }] = useMutationFunction(SEND_INVITES, (input: SendUserInvitesInput) => ({
    variables: { input },
  }))
  return { sendUserInvites, loading, error }
}
