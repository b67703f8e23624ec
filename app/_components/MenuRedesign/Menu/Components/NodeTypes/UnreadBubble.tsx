import { T7 } from 'kits/settings-theme/themeIndex'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useTranslation } from '~/_translate/TranslationContext'
import { useUnreadNotificationCounts } from '~/graphql/hooks/notifications/UnreadNotificationsContext'

/** `id` is that of the menu link. */
export function UnreadBubble({ id }: { id: string }) {
  const { unreadCount: count } = useUnreadNotificationCounts(id)
  const { translate } = useTranslation()
  if (!count) return null
  return (
    <span className="menu-unread">
      <ShowHideWrapper id="unread-post-bubble">
        <T7 role="img" aria-label={translate('unread_count', { _: '%{count} unread', count })}>
          {count}
        </T7>
      </ShowHideWrapper>
    </span>
  )
}
