/*
 * Hands out a function that asks for users by a filter text, beside the latest answer and a way to
 * fetch more.
 */
import { useCallback } from 'react'
import type { GetMyTeamUsersQuery } from '~/graphql/gql/generated'
import { GET_MY_TEAM_USERS } from '~/graphql/gql/src/dashboards/query/getMyTeamUsers'
import { useLazyPagedQuery } from '~/graphql/polyfill/usePagedQuery'

type TeamMemberList = NonNullable<GetMyTeamUsersQuery['getMyTeamUsers']>
export type TeamMember = NonNullable<TeamMemberList['users']>[number]

/** Those who report to the member, with how many of their tasks are done. */
export function useMyTeamUsers() {
  const [ask, { answer, fetchMore: fetchMoreUsers, ...rest }] = useLazyPagedQuery(GET_MY_TEAM_USERS, {
    list: 'users',
  })
  const getMyTeamUsers = useCallback((filterString: string) => ask({ filterString }), [ask])
  // A missing answer and a null list both become undefined; an empty team stays [].
  return { ...rest, getMyTeamUsers, fetchMoreUsers, data: answer?.users ?? undefined }
}
