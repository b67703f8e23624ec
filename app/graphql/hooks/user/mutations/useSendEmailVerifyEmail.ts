import { SEND_EMAIL_VERIFY_EMAIL } from '~/graphql/gql/src/users/mutation/sendEmailVerifyEmail'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useSendEmailVerifyEmail({ userId }: { userId: number }) {
  const [sendEmailVerifyEmail, state] = useChange((client, address: string) =>
    sendChange(client, SEND_EMAIL_VERIFY_EMAIL, { input: { userId, email: address } }),
  )
  return { sendEmailVerifyEmail, ...state }
}
