import { gql } from '~/graphql/gql/gql'

export const CREATE_GROUP = gql<'CreateGroup'>`
  mutation CreateGroup($input: CreateGroupInput!) {
    createGroup(input: $input) {
      id
      appId
    }
  }
`
