import type { ApolloCache } from '@apollo/client'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'

/** A member's profile as screens show it now, changes under way included; nothing where none has loaded it. */
export const readProfile = ({ cache }: { cache: ApolloCache }, userId: number) =>
  cache.readQuery({ query: GET_MEMBER_PROFILE, variables: { userId }, optimistic: true })?.getMemberProfile
