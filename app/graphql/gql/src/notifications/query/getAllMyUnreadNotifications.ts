import { gql } from '~/graphql/gql/gql'

export const GET_ALL_MY_UNREAD_NOTIFICATIONS = gql<'GetAllMyUnreadNotifications'>`
  query GetAllMyUnreadNotifications {
    getAllMyUnreadNotifications
  }
`
