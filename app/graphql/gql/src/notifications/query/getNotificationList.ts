import { gql } from '~/graphql/gql/gql'
import { NOTIFICATION_LIST_FIELDS } from '~/graphql/gql/src/notifications/fragments/notificationListFields'

export const GET_NOTIFICATION_LIST = gql<'GetNotificationList'>`
  query GetNotificationList($input: GetListInput!) {
    getNotificationList(input: $input) {
      notificationList {
        ...notificationListFields
      }
      cursor {
        page
        lastId
        hasMore
      }
      hasUnread
    }
  }
  ${NOTIFICATION_LIST_FIELDS}
`
