import { gql } from '~/graphql/gql/gql'
import { GROUP_FIELDS } from '~/graphql/gql/src/groups/fragments/groupFieldsFragment'

export const RENAME_GROUP = gql<'RenameGroup'>`
  mutation RenameGroup($input: RenameGroupInput!) {
    renameGroup(input: $input) {
      ...groupFields
    }
  }
  ${GROUP_FIELDS}
`
