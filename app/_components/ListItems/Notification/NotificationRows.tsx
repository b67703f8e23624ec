import { useLatest } from 'kits/react-tools/useLatest'
import { useHistory } from 'kits/router/AppRouter'
import { useRouteParams } from 'kits/router/Switch'
import { useCallback } from 'react'
import { useLocalReadPostContext } from '~/navigation/LocalReadPostContext'
import { GlidingRows } from '../GlidingRows'
import { getTarget, type ListedNotification } from './ListedNotification'
import { NotificationItem } from './NotificationItem'

/** Two notifications of one post have its id, and may be alike in all else. */
function getKeys(notifications: readonly ListedNotification[]) {
  const counts = new Map<string, number>()
  return notifications.map(({ id, type, timestamp }) => {
    const name = `${id} ${type} ${timestamp}`
    const count = counts.get(name) ?? 0
    counts.set(name, count + 1)
    return `${name} ${count}`
  })
}

export function NotificationRows({ notifications }: { notifications: readonly ListedNotification[] }) {
  const openId = Number(useRouteParams().postId)
  const readPosts = useLocalReadPostContext()
  const keys = getKeys(notifications)
  const latest = useLatest({ history: useHistory(), readPosts, notifications, keys })
  const handleOpen = useCallback(
    (notification: ListedNotification) => {
      const { history, readPosts, notifications, keys } = latest.current
      history.push(getTarget(notification), () => {
        readPosts?.addReadPostId(notification.id)
        // what comes later about the same post is unread
        for (const [index, { id }] of notifications.entries())
          if (id === notification.id) readPosts?.addReadPostId(keys[index]!)
      })
    },
    [latest],
  )
  return (
    <GlidingRows ids={keys}>
      {notifications.map((notification, index) => (
        <NotificationItem
          key={keys[index]}
          notification={notification}
          read={!!notification.read || !!readPosts?.isPostRead(keys[index]!)}
          selected={notification.id === openId}
          onOpen={handleOpen}
        />
      ))}
    </GlidingRows>
  )
}
