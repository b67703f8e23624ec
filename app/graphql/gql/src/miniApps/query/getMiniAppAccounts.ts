import { gql } from '~/graphql/gql/gql'
import { MINI_APP_ACCOUNT_FIELDS } from '../fragments/miniAppAccountFields'

export const GET_MINI_APP_ACCOUNTS = gql<'GetMiniAppAccounts'>`
  query GetMiniAppAccounts($cursor: CursorInput) {
    getMiniAppAccounts(cursor: $cursor) {
      accounts {
        ...miniAppAccountFields
      }
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
  ${MINI_APP_ACCOUNT_FIELDS}
`
