import { gql } from '~/graphql/gql/gql'
import { GROUP_FIELDS } from '~/graphql/gql/src/groups/fragments/groupFieldsFragment'

export const GET_GROUP = gql<'GetGroup'>`
  query GetGroup($id: Int!) {
    getGroup(id: $id) {
      ...groupFields
    }
  }
  ${GROUP_FIELDS}
`
