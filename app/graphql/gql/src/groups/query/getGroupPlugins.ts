import { gql } from '~/graphql/gql/gql'

export const GET_GROUP_PLUGINS = gql<'GetGroupPlugins'>`
  query GetGroupPlugins($input: GroupSearchInput!) {
    getGroupPlugins(input: $input) {
      plugins {
        id
        type
        value
        iconName
        iconUrl
        label
      }
      cursor {
        page
        hasMore
        lastId
      }
    }
  }
`
