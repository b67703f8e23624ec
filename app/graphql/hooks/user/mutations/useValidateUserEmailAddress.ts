import { VALIDATE_USER_EMAIL_ADDRESS } from '~/graphql/gql/src/users/mutation/validateUserEmailAddress'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { EMAIL_CHANGES } from './changeEmails'

export function useValidateUserEmailAddress() {
  const [validateUserEmailAddress, state] = useChange((client, { emailId }: { emailId: number }) =>
    inTurn(EMAIL_CHANGES, async () => {
      const isValid = await sendChange(client, VALIDATE_USER_EMAIL_ADDRESS, { emailId })
      // the answer brings no record
      client.cache.modify({
        id: client.cache.identify({ __typename: 'EmailAddress', id: emailId }),
        fields: { valid: () => true },
      })
      return isValid
    }),
  )
  return { validateUserEmailAddress, ...state }
}
