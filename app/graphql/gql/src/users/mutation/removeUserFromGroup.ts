/*
 * Takes one member out of a group and reads back the full group list, from which the dropped one
 * is missing.
 */
import { gql } from '~/graphql/gql/gql'

export const REMOVE_USER_FROM_GROUP = gql<'RemoveUserFromGroup'>`
  mutation RemoveUserFromGroup($input: GroupInput!) {
    removeUserFromGroup(input: $input) {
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
