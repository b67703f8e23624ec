import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { NotificationsUnreadControls } from '~/_views/ListViews/ListFilterComponents'
import { NotificationRows } from '~/_views/ListViews/ListItems/Notification/NotificationRows'
import { PagedList } from '~/_views/ListViews/PagedList/PagedList'
import { useNotificationList } from '~/graphql/hooks/notifications/query/useNotificationList'
import { useNotificationListHasBeenRead } from '~/graphql/hooks/notifications/subscriptions/useNotificationListHasBeenRead'
import { useNotificationListHasNewPost } from '~/graphql/hooks/notifications/subscriptions/useNotificationListHasNewPost'
import { Filters, ListContent } from './ListContent'
import { UpdatedListLabel } from './PostList/UpdatedListLabel'
import { useListReloads } from './PostList/useListReloads'
import { useUnreadFilter } from './useUnreadFilter'

/** What has happened to the member, the latest first. News show at once, wherever the list is scrolled to. */
export function Notifications() {
  const filter = useUnreadFilter()
  const { notificationList, ...query } = useNotificationList(
    { type: 'priority', showUnread: filter.showUnread },
    'cache-and-network',
  )
  const reloads = useNotificationListHasNewPost().reloads + useNotificationListHasBeenRead().reloads
  useListReloads({ reloads }, () => void query.refetch().catch(() => {})) // told by the list
  return (
    <ErrorBoundary>
      <ListContent>
        <Filters>
          <NotificationsUnreadControls {...filter} />
        </Filters>
        <PagedList {...query} entries={notificationList} loadingId="loading_notifications" isPullable padded>
          <UpdatedListLabel type="notifications" />
          <NotificationRows notifications={notificationList ?? []} />
        </PagedList>
      </ListContent>
    </ErrorBoundary>
  )
}
