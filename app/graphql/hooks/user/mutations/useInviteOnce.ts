import { useApolloClient } from '@apollo/client/react'
import { useRef } from 'react'
import { inDoubt, isReadRefused, isRefusal } from '~/graphql/client/failurePhrase'
import type { SendUserInvitesInput } from '~/graphql/gql/generated'
import { SEARCH_FOR_MEMBER_BY_EMAIL } from '~/graphql/gql/src/search/query/searchForMemberByEmail'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { answered } from '~/graphql/polyfill/useChange'
import { useSendUserInvites } from './useSendUserInvites'

/** Invites people. When only the answer got lost, whoever has an account by now was invited, and gets no second mail. */
export function useInviteOnce() {
  const client = useApolloClient()
  const { sendUserInvites } = useSendUserInvites()
  /** The addresses of invitations without an answer. */
  const lost = useRef(new Set<string>())

  async function hasAccount(email: string) {
    const question = { query: SEARCH_FOR_MEMBER_BY_EMAIL, variables: { email } }
    const { data } = await readAnew(client, { ...question, fetchPolicy: 'no-cache' })
    return !!data?.searchForMemberByEmail?.id
  }
  async function leaveOutInvited({ inviteUsers, ...input }: SendUserInvitesInput) {
    const isInvited = await Promise.all(
      inviteUsers.map(({ email }) => lost.current.has(email) && hasAccount(email)),
    ).catch((failure) => {
      throw isReadRefused(failure) ? failure : inDoubt
    })
    return { ...input, inviteUsers: inviteUsers.filter((_, place) => !isInvited[place]) }
  }

  async function inviteOnce(input: SendUserInvitesInput) {
    const open = await leaveOutInvited(input)
    if (!open.inviteUsers.length) return
    try {
      await answered(sendUserInvites(open), (isSent) => isSent === true)
    } catch (failure) {
      if (isRefusal(failure)) throw failure
      for (const { email } of open.inviteUsers) lost.current.add(email)
      if ((await leaveOutInvited(open)).inviteUsers.length) throw failure
    }
  }
  return { inviteOnce }
}
