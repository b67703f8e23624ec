import { gql } from '~/graphql/gql/gql'

export const NOTIFY_USER = gql<'NotifyUser'>`
  subscription NotifyUser($appId: Int!, $userId: Int!) {
    notifyUser(appId: $appId, userId: $userId) {
      appId
      userId
      title
      body
      iconUrl
      route
    }
  }
`
