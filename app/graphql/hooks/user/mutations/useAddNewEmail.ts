import { ADD_NEW_EMAIL } from '~/graphql/gql/src/users/mutation/addNewEmail'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'
import { changeOnce, sendUnlessDone } from '~/graphql/polyfill/changeOnce'
import { inTurn } from '~/graphql/polyfill/inTurn'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { EMAIL_CHANGES, type MemberEmails, readEmails } from './changeEmails'

interface AddNewEmailOptions {
  userId: number
  /** Hears of each address that is there now, also where the answer got lost and the member has gone on meanwhile. */
  onAdded?: (address: string) => void
}

export function useAddNewEmail({ userId, onAdded }: AddNewEmailOptions) {
  const [addNewEmail, state] = useChange((client, address: string) => {
    const isAmong = (emails?: MemberEmails['emails']) =>
      !!emails?.some((email) => email.address?.toLowerCase() === address.toLowerCase())
    const isListed = async () => {
      const { data } = await readAnew(client, { query: GET_MEMBER_PROFILE, variables: { userId } })
      return isAmong(data?.getMemberProfile?.emails)
    }
    const send = () =>
      inTurn(EMAIL_CHANGES, () => sendChange(client, ADD_NEW_EMAIL, { input: { userId, email: address } }))
    // who adds an address that stands there reads so
    const isKnown = isAmong(readEmails(client.cache, userId)?.emails)
    const sendOnce = isKnown ? send : () => sendUnlessDone(send, isListed)
    return changeOnce(client, `address ${address} of ${userId}`, sendOnce, isListed, () => onAdded?.(address))
  })
  return { addNewEmail, ...state }
}
