import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { sumBy } from 'es-toolkit/math'
import { mapValues } from 'es-toolkit/object'
import { delay } from 'es-toolkit/promise'
import { useLoadAnew } from 'kits/react-tools/useLoadAnew'
import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { GET_ALL_MY_UNREAD_NOTIFICATIONS } from '~/graphql/gql/src/notifications/query/getAllMyUnreadNotifications'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { type UnreadCounts, useAllMyUnreadNotifications } from './query/useAllMyUnreadNotifications'
import { onCountsAsked } from './readCountsAgain'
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

async function askForAll(client: ApolloClient): Promise<UnreadCounts | undefined> {
  const question = { query: GET_ALL_MY_UNREAD_NOTIFICATIONS, variables: {}, fetchPolicy: 'no-cache' } as const
  return (await readAnew(client, question)).data?.getAllMyUnreadNotifications
}

/** In ms: changes and news that come in a burst have all counts read once at its start, and once behind it. */
const PAUSE = 1000

/**
 * Keeps what the member has not read yet: read whole at the start, at each return to the page and by `readCountsAgain`, else
 * by room.
 */
export function UnreadNotificationsContextProvider({ children }: { children: ReactNode }) {
  const client = useApolloClient()
  const { data: user } = useUser()
  const { data: atStart } = useAllMyUnreadNotifications()
  const [unreadCounts, setUnreadCounts] = useState<UnreadCounts>({})

  const takeAll = useEffectEvent((counts: UnreadCounts | undefined) => {
    if (counts && Object.keys(counts).length) setUnreadCounts(toNumbers(counts))
  })
  useEffect(() => takeAll(atStart), [atStart])

  const isAsked = useRef(false)
  const readAll = useLoadAnew(async () => {
    isAsked.current = true
    const counts = await askForAll(client).catch(() => undefined)
    isAsked.current = false
    takeAll(counts)
    await delay(PAUSE)
  })
  useEffect(() => {
    window.addEventListener('focus', readAll)
    const ends = [onReconnect(readAll), onCountsAsked(readAll)]
    return () => {
      window.removeEventListener('focus', readAll)
      for (const end of ends) end()
    }
  }, [readAll])

  useUnreadPostCountUpdate((counts) => {
    setUnreadCounts((held) => withHome({ ...held, ...toNumbers(counts) }, user?.homefeedRoomIds ?? []))
    if (isAsked.current) readAll() // that answer may be older
  })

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
