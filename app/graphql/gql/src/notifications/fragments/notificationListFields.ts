import { gql } from '~/graphql/gql/gql'

export const NOTIFICATION_LIST_FIELDS = gql<'notificationListFields'>`
  fragment notificationListFields on Notification {
    id
    title
    room {
      id
      name
    }
    folder {
      name
    }
    user {
      id
      avatarSrc
      displayName
    }
    type
    thumbnailUrl
    read
    reason
    timestamp
    message
  }
`
