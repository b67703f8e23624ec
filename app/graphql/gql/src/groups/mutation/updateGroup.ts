import { gql } from '~/graphql/gql/gql'

export const UPDATE_GROUP = gql<'UpdateGroup'>`
  mutation UpdateGroup($input: UpdateGroupInput!) {
    updateGroup(input: $input) {
      id
      appId
    }
  }
`
