import type { ApolloCache } from '@apollo/client'
import type { memberEmailsFragment } from '~/graphql/gql/generated'
import { MEMBER_EMAILS } from '~/graphql/gql/src/users/fragments/memberEmails'

export type MemberEmails = memberEmailsFragment

const emailsOf = (cache: ApolloCache, userId: number) => ({
  id: cache.identify({ __typename: 'User', id: userId }),
  fragment: MEMBER_EMAILS,
})

export const readEmails = (cache: ApolloCache, userId: number) => cache.readFragment(emailsOf(cache, userId))

/** Changes a member's addresses, as far as the cache holds them. */
export const changeEmails = (
  cache: ApolloCache,
  userId: number,
  change: (held: MemberEmails) => Partial<MemberEmails>,
) => void cache.updateFragment(emailsOf(cache, userId), (held) => held && { ...held, ...change(held) })

/** Answers hold all of a member's addresses, so changes go out one after another (`inTurn`). */
export const EMAIL_CHANGES = 'emails'
