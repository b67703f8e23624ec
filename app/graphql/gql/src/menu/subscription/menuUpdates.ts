import { gql } from '~/graphql/gql/gql'

export const MENU_UPDATES = gql<'MenuUpdates'>`
  subscription MenuUpdates($appId: Int!, $userId: Int) {
    menuUpdates(appId: $appId, userId: $userId) {
      appId
      userId
    }
  }
`
