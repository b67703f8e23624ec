import { gql } from '~/graphql/gql/gql'
import { GROUP_FIELDS } from '~/graphql/gql/src/groups/fragments/groupFieldsFragment'

export const GET_GROUPS = gql<'GetGroups'>`
  query GetGroups($input: GroupsInput!) {
    getGroups(input: $input) {
      groups {
        ...groupFields
      }
      cursor {
        page
        hasMore
        lastId
      }
    }
  }
  ${GROUP_FIELDS}
`
