import { useMutation } from '@apollo/client/react'
import { SEND_WELCOME_EMAIL } from '~/graphql/gql/src/users/mutation/sendWelcomeEmail'

export function useSendWelcomeEmail({ userId }: { userId: number }) {
  const [sendWelcomeEmail, { loading, error }] = useMutation(SEND_WELCOME_EMAIL, { variables: { userId } })
  return { sendWelcomeEmail, loading, error }
}
