import { ADD_NEW_EMAIL } from '~/graphql/gql/src/users/mutation/addNewEmail'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { EMAIL_CHANGES } from './changeEmails'

export function useAddNewEmail({ userId }: { userId: number }) {
  const [addNewEmail, state] = useChange((client, address: string) =>
    inTurn(EMAIL_CHANGES, () => sendChange(client, ADD_NEW_EMAIL, { input: { userId, email: address } })),
  )
  return { addNewEmail, ...state }
}
