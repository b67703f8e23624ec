import { ADD_NEW_EMAIL } from '~/graphql/gql/src/users/mutation/addNewEmail'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { EMAIL_CHANGES } from './changeEmails'

interface AddNewEmailOptions {
  userId: number
  /** Hears of each address that is there now, also where the answer got lost and the member has gone on meanwhile. */
  onAdded?: (address: string) => void
}

export function useAddNewEmail({ userId, onAdded }: AddNewEmailOptions) {
  const [addNewEmail, state] = useChange((client, address: string) => {
    const isListed = async () => {
      const { data } = await readAnew(client, { query: GET_MEMBER_PROFILE, variables: { userId } })
      const emails = data?.getMemberProfile?.emails
      const isThere = !!emails?.some((email) => email.address?.toLowerCase() === address.toLowerCase())
      if (isThere) onAdded?.(address)
      return isThere
    }
    const send = async () => {
      await sendChange(client, ADD_NEW_EMAIL, { input: { userId, email: address } })
      onAdded?.(address)
    }
    return changeOnce(client, `address ${address} of ${userId}`, () => inTurn(EMAIL_CHANGES, send), isListed)
  })
  return { addNewEmail, ...state }
}
