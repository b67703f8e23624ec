import { GET_NOTIFICATION_LIST } from '~/graphql/gql/src/notifications/query/getNotificationList'
import { type PagedFetchPolicy, usePagedQuery } from '~/graphql/polyfill/usePagedQuery'
import { enumeration } from '~/types/enumeration'

export const NOTIFICATION_LIST_PAGE_SIZE = 30

export const NotificationListType = enumeration('priority')
export type NotificationListType = keyof typeof NotificationListType

/** The member's notifications, page by page. Each has the id of its post, so that two may have the same one. */
export function useNotificationList(
  { type, showUnread }: { type: NotificationListType; showUnread: boolean },
  fetchPolicy?: PagedFetchPolicy,
) {
  const { answer, ...rest } = usePagedQuery(GET_NOTIFICATION_LIST, {
    input: { type, filters: { showUnread }, pageSize: NOTIFICATION_LIST_PAGE_SIZE },
    list: 'notificationList',
    fetchPolicy,
  })
  return {
    ...rest,
    notificationList: answer?.notificationList ?? undefined,
    hasUnread: answer?.hasUnread ?? undefined,
  }
}
