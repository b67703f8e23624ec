import { styled } from 'kits/settings-theme/themeIndex'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useUnreadNotificationCounts } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { MarkAllReadType } from '~/graphql/hooks/posts/mutations/useMarkAllRead'
import { MarkAllRead } from './MarkAllRead'
import { ShowUnread } from './ShowUnread'

const Row = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0.5rem',
  '& > .input-wrapper': { marginLeft: '-0.5rem' }, // its text begins where the cards do
  '& > button': { flex: '0 1 max-content', maxWidth: '14rem', marginLeft: 'auto' }, // narrower before it wraps
})

interface UnreadFilterProps {
  showUnread: boolean
  onUnreadChange: (showUnread: boolean) => void
}
interface UnreadRowProps extends UnreadFilterProps {
  hasUnread: boolean
  type: MarkAllReadType
  roomId?: number | string
}

const UnreadRow = ({ hasUnread, type, roomId, showUnread, onUnreadChange }: UnreadRowProps) => (
  <Row>
    <ShowUnread checked={showUnread} onChange={onUnreadChange} />
    {hasUnread && <MarkAllRead type={type} roomId={roomId} />}
  </Row>
)

/** Above 99 the count is a text. */
const useHasUnread = (countKey: string) => useUnreadNotificationCounts(countKey).unreadCount !== 0

interface UnreadControlsProps extends UnreadFilterProps {
  /** Nothing for the home feed. */
  roomId?: number | string
}

/** What stands above posts. While all are read nothing shows, except what turns the filter off again. */
export function UnreadControls({ roomId, ...filter }: UnreadControlsProps) {
  const hasUnread = useHasUnread(roomId ? `l${roomId}` : 'vh')
  if (!hasUnread && !filter.showUnread) return null
  const type = roomId ? MarkAllReadType.room : MarkAllReadType.home
  return (
    <ShowHideWrapper id="unread-controls">
      <UnreadRow {...filter} hasUnread={hasUnread} type={type} roomId={roomId} />
    </ShowHideWrapper>
  )
}

/** What stands above notifications. While all are read nothing shows, except what turns the filter off again. */
export function NotificationsUnreadControls(filter: UnreadFilterProps) {
  const hasUnread = useHasUnread('vnf')
  if (!hasUnread && !filter.showUnread) return null
  return <UnreadRow {...filter} hasUnread={hasUnread} type={MarkAllReadType.notifications} />
}
