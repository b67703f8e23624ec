import { VALIDATE_USER_EMAIL_ADDRESS } from '~/graphql/gql/src/users/mutation/validateUserEmailAddress'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeEmails, EMAIL_CHANGES } from './changeEmails'

interface OwnAddress {
  emailId: number
  /** Whose it is. */
  userId: number
}

export function useValidateUserEmailAddress() {
  const [validateUserEmailAddress, state] = useChange((client, { emailId, userId }: OwnAddress) =>
    inTurn(EMAIL_CHANGES, async () => {
      const isValid = await sendChange(client, VALIDATE_USER_EMAIL_ADDRESS, { emailId })
      // the answer brings no record
      changeEmails(client.cache, userId, ({ emails }) => ({
        emails: emails?.map((entry) => (entry.id === emailId ? { ...entry, valid: true } : entry)) ?? null,
      }))
      return isValid
    }),
  )
  return { validateUserEmailAddress, ...state }
}
