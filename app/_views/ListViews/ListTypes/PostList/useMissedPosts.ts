import { useEffect, useRef } from 'react'
import { useAllUnreadNotificationCounts } from '~/graphql/hooks/notifications/UnreadNotificationsContext'

/**
 * The home feed is asked for before the frame stands, and so before anybody hears its news. The counts are asked for
 * later: when they first meet, more unread posts than the feed knows mean that one was published between.
 */
export function useMissedPosts(unreadInFeed: number | undefined, onMissed: () => void) {
  const { vh: unread } = useAllUnreadNotificationCounts().unreadCounts
  const isCompared = useRef(false)
  useEffect(() => {
    if (isCompared.current || unread === undefined || unreadInFeed === undefined) return
    isCompared.current = true
    if (unread > unreadInFeed) onMissed()
  }, [unread, unreadInFeed, onMissed])
}
