import { gql } from '~/graphql/gql/gql'
import { GROUP_FIELDS } from '~/graphql/gql/src/groups/fragments/groupFieldsFragment'

export const CLONE_GROUP = gql<'CloneGroup'>`
  mutation CloneGroup($input: CloneGroupInput!) {
    cloneGroup(input: $input) {
      ...groupFields
    }
  }
  ${GROUP_FIELDS}
`
