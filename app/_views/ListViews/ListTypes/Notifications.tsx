/*
 * Shows the member's notifications below an unread switch and keeps them current. The outer
 * component holds the filter and listens to two subscriptions, whose events it passes down as one
 * number. The inner one fetches by that filter, fetches again when the number changes, and hands
 * entries and query state to PagedList, with a text for the empty list that suits the filter.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { NotificationRows } from '~/_components/ListItems/Notification/NotificationRows'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { NotificationsUnreadControls } from '~/_views/ListViews/ListFilterComponents'
import { useNotificationList } from '~/graphql/hooks/notifications/query/useNotificationList'
import { useNotificationListHasBeenRead } from '~/graphql/hooks/notifications/subscriptions/useNotificationListHasBeenRead'
import { useNotificationListHasNewPost } from '~/graphql/hooks/notifications/subscriptions/useNotificationListHasNewPost'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { Filters, ListContent } from './ListContent'
import { UpdatedListLabel } from './PostList/UpdatedListLabel'
import { useUnreadFilter } from './useUnreadFilter'

interface NotificationListProps {
  showOnlyUnread: boolean
  /** Changes with each event that the list is about. */
  reloads: number
}

function NotificationList({ showOnlyUnread, reloads }: NotificationListProps) {
  // Rows from the cache can show at once while the server is asked as well. What remains of the
  // result after the list is taken out goes to PagedList as a whole.
  const { notificationList, ...query } = useNotificationList(
    { type: 'priority', showUnread: showOnlyUnread },
    'cache-and-network',
  )
  // All pages at once: whoever opens a notification from far down finds it there again.
  useListReloads({ reloads }, () => query.refetchHeld())

  // The list can be undefined before the first answer: PagedList is given that as it is, while the
  // rows get an empty array.
  return (
    <PagedList
      {...query}
      entries={notificationList}
      filter={{ showOnlyUnread }}
      loadingId="loading_notifications"
      isPullable
      padded
      whenEmpty={
        showOnlyUnread ? (
          <NoItemsInList labelId="no_unread_notifications" defaultText="No unread notifications" />
        ) : (
          <NoItemsInList labelId="no_notifications" defaultText="No notifications yet" />
        )
      }
    >
      <UpdatedListLabel type="notifications" />
      <NotificationRows notifications={notificationList ?? []} />
    </PagedList>
  )
}

/** What has happened to the member, the latest first. News show at once, wherever the list is scrolled to. */
export function Notifications() {
  // One source for both the switch and the list, so that they can't disagree on what is shown.
  const filter = useUnreadFilter()
  // Only the change of this sum matters, not its size: with 2 and 1 it is 3, and one more new post
  // makes it 4, which sets off a reload. That works as long as neither number goes down while the
  // other goes up.
  const reloads = useNotificationListHasNewPost().reloads + useNotificationListHasBeenRead().reloads
  return (
    <ErrorBoundary>
      <ListContent>
        <Filters>
          <NotificationsUnreadControls {...filter} />
        </Filters>
        <NotificationList showOnlyUnread={filter.showUnread} reloads={reloads} />
      </ListContent>
    </ErrorBoundary>
  )
}
