import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { SEND_EMAIL_VERIFY_EMAIL } from '~/graphql/gql/src/users/mutation/sendEmailVerifyEmail'

export function useSendEmailVerifyEmail({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(SEND_EMAIL_VERIFY_EMAIL)
  const sendEmailVerifyEmail = useCallback(
    (address: string) => mutate({ variables: { input: { userId, email: address } } }),
    [mutate, userId],
  )
  return { sendEmailVerifyEmail, loading, error }
}
