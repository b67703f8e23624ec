import { gql } from '~/graphql/gql/gql'

export const GET_GROUP_MEMBERS = gql<'GetGroupMembers'>`
  query GetGroupMembers($input: GroupSearchInput!) {
    getGroupMembers(input: $input) {
      members {
        id
        displayName
        alias
        avatarSrc
      }
      cursor {
        page
        hasMore
        lastId
      }
    }
  }
`
