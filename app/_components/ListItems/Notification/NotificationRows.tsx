import { useLatest } from 'kits/react-tools/useLatest'
import { useHistory } from 'kits/router/AppRouter'
import { useRouteParams } from 'kits/router/Switch'
import { useCallback } from 'react'
import { plainPath } from '~/_helpers/location/plainPath'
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
      const markRead = () => {
        readPosts?.addReadPostId(notification.id)
        // what comes later about the same post is unread
        for (const [index, { id }] of notifications.entries())
          if (id === notification.id) readPosts?.addReadPostId(keys[index]!)
      }
      const target = getTarget(notification)
      const { pathname, search } = history.location
      if (target !== plainPath(pathname) + search) return history.push(target, markRead)
      history.replace(pathname) // what is open is visited once more, but a double click takes one step back, too
      markRead()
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
