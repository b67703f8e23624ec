import { styled } from 'kits/settings-theme/themeIndex'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useUnreadNotificationCounts } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { MarkAllReadType } from '~/graphql/hooks/posts/mutations/useMarkAllRead'
import { MarkAllRead } from './MarkAllRead'
import { ShowUnread } from './ShowUnread'

const Row = styled('div')({ display: 'flex', gap: '0.5rem', '&:empty': { display: 'none' } })

interface UnreadFilterProps {
  showUnread: boolean
  onUnreadChange: (showUnread: boolean) => void
}
interface UnreadRowProps extends UnreadFilterProps {
  countKey: string
  type: MarkAllReadType
  roomId?: number | string
}

/** Nothing while all is read, except what turns the filter off again. */
function UnreadRow({ countKey, type, roomId, showUnread, onUnreadChange }: UnreadRowProps) {
  const hasUnread = useUnreadNotificationCounts(countKey).unreadCount !== 0
  return (
    <Row>
      {(hasUnread || showUnread) && <ShowUnread checked={showUnread} onChange={onUnreadChange} />}
      {hasUnread && <MarkAllRead type={type} roomId={roomId} />}
    </Row>
  )
}

interface UnreadControlsProps extends UnreadFilterProps {
  /** Nothing for the home feed. */
  roomId?: number | string
}

/** Above the posts of the home feed or of a room. */
export const UnreadControls = ({ roomId, ...filter }: UnreadControlsProps) => (
  <ShowHideWrapper id="unread-controls">
    {roomId ? (
      <UnreadRow {...filter} countKey={`l${roomId}`} type={MarkAllReadType.room} roomId={roomId} />
    ) : (
      <UnreadRow {...filter} countKey="vh" type={MarkAllReadType.home} />
    )}
  </ShowHideWrapper>
)

export const NotificationsUnreadControls = (filter: UnreadFilterProps) => (
  <UnreadRow {...filter} countKey="vnf" type={MarkAllReadType.notifications} />
)
