import type { ApolloCache } from '@apollo/client'
import type { GetGroupMembersQuery } from '~/graphql/gql/generated'
import { GET_GROUP_MEMBERS } from '~/graphql/gql/src/groups/query/getGroupMembers'

type GroupMembers = NonNullable<NonNullable<GetGroupMembersQuery['getGroupMembers']>['members']>
export type GroupMember = Omit<GroupMembers[number], '__typename'>

/** Changes a group's list of members, as it was found by that text, if it is cached. */
export const changeGroupMembers = (
  cache: ApolloCache,
  input: { groupId: number; searchValue: string },
  change: (members: GroupMembers) => GroupMembers,
) =>
  cache.updateQuery(
    { query: GET_GROUP_MEMBERS, variables: { input } },
    (held) =>
      held?.getGroupMembers && {
        getGroupMembers: { ...held.getGroupMembers, members: change(held.getGroupMembers.members ?? []) },
      },
  )

/** Answers hold all of a member's groups, so changes go out one after another (`inTurn`). */
export const groupsRecord = (userId: number) => `groups of ${userId}`
