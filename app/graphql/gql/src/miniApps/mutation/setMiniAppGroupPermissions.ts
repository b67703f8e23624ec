import { gql } from '~/graphql/gql/gql'
import { MINI_APP_FIELDS } from '../fragments/miniAppFields'

export const SET_MINI_APP_GROUP_PERMISSIONS = gql<'SetMiniAppGroupPermissions'>`
  mutation SetMiniAppGroupPermissions($input: MiniAppGroupsInput!) {
    setMiniAppGroupPermissions(input: $input) {
      ...miniAppFields
    }
  }
  ${MINI_APP_FIELDS}
`
