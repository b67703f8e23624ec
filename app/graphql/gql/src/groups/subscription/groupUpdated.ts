import { gql } from '~/graphql/gql/gql'
import { GROUP_FIELDS } from '~/graphql/gql/src/groups/fragments/groupFieldsFragment'

export const GROUP_UPDATED = gql<'GroupUpdated'>`
  subscription GroupUpdated($appId: Int!) {
    groupUpdated(appId: $appId) {
      ...groupFields
    }
  }
  ${GROUP_FIELDS}
`
