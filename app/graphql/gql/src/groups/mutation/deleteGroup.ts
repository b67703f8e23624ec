import { gql } from '~/graphql/gql/gql'

export const DELETE_GROUP = gql<'DeleteGroup'>`
  mutation DeleteGroup($groupId: Int!) {
    deleteGroup(groupId: $groupId) {
      id
      appId
    }
  }
`
