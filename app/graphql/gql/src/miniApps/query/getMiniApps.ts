import { gql } from '~/graphql/gql/gql'
import { MINI_APP_FIELDS } from '../fragments/miniAppFields'

export const GET_MINI_APPS = gql<'GetMiniApps'>`
  query GetMiniApps($input: MiniAppInput!) {
    getMiniApps(input: $input) {
      apps {
        ...miniAppFields
      }
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
  ${MINI_APP_FIELDS}
`
