import type { ApolloCache, ApolloClient } from '@apollo/client'
import { createServerFailure } from '~/graphql/client/failurePhrase'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'
import { readAnew } from '~/graphql/polyfill/readAnew'

/** A member's profile as screens show it now, changes under way included; nothing where none has loaded it. */
export const readProfile = ({ cache }: { cache: ApolloCache }, userId: number) =>
  cache.readQuery({ query: GET_MEMBER_PROFILE, variables: { userId }, optimistic: true })?.getMemberProfile

/** The profile as the server has it, without the changes under way: for who looks what has become of these. */
export async function readProfileAnew(client: ApolloClient, userId: number) {
  const question = { query: GET_MEMBER_PROFILE, variables: { userId }, fetchPolicy: 'no-cache' } as const
  const { data } = await readAnew(client, question)
  if (!data?.getMemberProfile) throw createServerFailure()
  return data.getMemberProfile
}
