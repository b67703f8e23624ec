/*
 * Adds one member to a group and reads back all of that member's groups, not the group.
 */
import { gql } from '~/graphql/gql/gql'

export const ADD_USER_TO_GROUP = gql<'AddUserToGroup'>`
  mutation AddUserToGroup($input: GroupInput!) {
    addUserToGroup(input: $input) {
      id
      groups {
        id
        name
        description
        backgroundColor
        status
        isSystemGroup
      }
    }
  }
`
