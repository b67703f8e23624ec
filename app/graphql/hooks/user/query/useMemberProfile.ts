/*
 * Reads one member's profile as soon as the component is drawn, unless `skip` is set.
 */
import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import type { GetMemberProfileQuery } from '~/graphql/gql/generated'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'

export type MemberProfile = NonNullable<GetMemberProfileQuery['getMemberProfile']>

interface MemberProfileOptions {
  skip?: boolean
  fetchPolicy?: WatchQueryFetchPolicy
}

/**
 * An id from an address may be text: "2" and 2 ask for the same record. A null answer comes out as
 * undefined, just like one still awaited.
 */
export function useMemberProfile(userId: number | string, options: MemberProfileOptions = {}) {
  const { loading, error, data, refetch } = useQuery(GET_MEMBER_PROFILE, {
    variables: { userId: Number(userId) },
    ...options,
  })
  return { loading, error, data: data?.getMemberProfile ?? undefined, refetch }
}
