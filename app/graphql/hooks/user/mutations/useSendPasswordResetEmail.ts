import { useMutation } from '@apollo/client/react'
import { SEND_PASSWORD_RESET_EMAIL } from '~/graphql/gql/src/users/mutation/sendPasswordResetEmail'

export function useSendPasswordResetEmail({ userId }: { userId: number }) {
  const [sendPasswordResetEmail, { loading, error }] = useMutation(SEND_PASSWORD_RESET_EMAIL, { variables: { userId } })
  return { sendPasswordResetEmail, loading, error }
}
