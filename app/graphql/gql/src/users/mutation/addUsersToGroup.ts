/*
 * Adds several members at once; the answer itself updates no cached groups.
 */
import { gql } from '~/graphql/gql/gql'

export const ADD_USERS_TO_GROUP = gql<'AddUsersToGroup'>`
  mutation AddUsersToGroup($input: GroupMembersInput!) {
    addUsersToGroup(input: $input)
  }
`
