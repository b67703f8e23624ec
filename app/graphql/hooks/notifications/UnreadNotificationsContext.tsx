import { sumBy } from 'es-toolkit/math'
import { mapValues } from 'es-toolkit/object'
import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useMemo, useState } from 'react'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { type UnreadCounts, useAllMyUnreadNotifications } from './query/useAllMyUnreadNotifications'
import { useUnreadPostCountUpdate } from './subscriptions/useUnreadPostCountUpdate'

const NotificationsContext = createContext<{ unreadCounts: UnreadCounts }>({ unreadCounts: {} })

/** Some servers send texts, and what is no number at all counts as nothing. */
const toNumbers = (counts: Readonly<Record<string, unknown>>): UnreadCounts =>
  mapValues(counts, (count) => Number(count) || 0)

/** The home feed's count is that of its rooms. */
const withHome = (counts: UnreadCounts, roomIds: readonly number[]) => ({
  ...counts,
  vh: sumBy(roomIds, (id) => counts[`l${id}`] ?? 0),
})

/** Keeps what the member has not read yet: loaded whole at the start and at each return to the page, else by room. */
export function UnreadNotificationsContextProvider({ children }: { children: ReactNode }) {
  const { data: user } = useUser()
  const { data: allCounts, refetch } = useAllMyUnreadNotifications()
  const [unreadCounts, setUnreadCounts] = useState<UnreadCounts>({})

  const takeAll = useEffectEvent((counts: UnreadCounts | undefined) => {
    if (counts && Object.keys(counts).length) setUnreadCounts(toNumbers(counts))
  })
  useEffect(() => takeAll(allCounts), [allCounts])

  useEffect(() => {
    // From the answer itself: one like the last full load changes nothing in `allCounts`, yet ends what came since.
    const loadAnew = () =>
      refetch().then(
        ({ data }) => takeAll(data?.getAllMyUnreadNotifications),
        () => {},
      )
    window.addEventListener('focus', loadAnew)
    const ignoreReconnects = onReconnect(loadAnew)
    return () => {
      window.removeEventListener('focus', loadAnew)
      ignoreReconnects()
    }
  }, [refetch])

  useUnreadPostCountUpdate((counts) =>
    setUnreadCounts((held) => withHome({ ...held, ...toNumbers(counts) }, user?.homefeedRoomIds ?? [])),
  )

  return (
    <NotificationsContext value={useMemo(() => ({ unreadCounts }), [unreadCounts])}>{children}</NotificationsContext>
  )
}

export const useAllUnreadNotificationCounts = () => useContext(NotificationsContext)

/** The count to show beside a menu entry. Above 99 it is a text, so that readers can't compare it as a number alone. */
export function useUnreadNotificationCounts(key: string): { unreadCount: number | '99+' } {
  const count = useAllUnreadNotificationCounts().unreadCounts[key] ?? 0
  return { unreadCount: count > 99 ? '99+' : count }
}
