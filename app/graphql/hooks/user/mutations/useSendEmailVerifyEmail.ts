import { SEND_EMAIL_VERIFY_EMAIL } from '~/graphql/gql/src/users/mutation/sendEmailVerifyEmail'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useSendEmailVerifyEmail({ userId }: { userId: number }) {
  const [sendEmailVerifyEmail, { loading, error }] = useMutationFunction(
    SEND_EMAIL_VERIFY_EMAIL,
    (address: string) => ({ variables: { input: { userId, email: address } } }),
  )
  return { sendEmailVerifyEmail, loading, error }
}
