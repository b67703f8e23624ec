import { gql } from '~/graphql/gql/gql'
import { MINI_APP_FIELDS } from '../fragments/miniAppFields'

export const GET_MINI_APP_BY_ID = gql<'GetMiniAppById'>`
  query GetMiniAppById($input: MiniAppByIdInput!) {
    getMiniAppById(input: $input) {
      ...miniAppFields
    }
  }
  ${MINI_APP_FIELDS}
`
