import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { sumBy } from 'es-toolkit/math'
import { mapValues } from 'es-toolkit/object'
import { delay } from 'es-toolkit/promise'
import { useLoadAnew } from 'kits/react-tools/useLoadAnew'
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useRef, useState } from 'react'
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

interface Counts {
  all: UnreadCounts
  /** What has been asked of single rooms since. */
  rooms?: UnreadCounts
}

/**
 * Keeps what the member has not read yet: read whole at the start, at each return to the page and by `readCountsAgain`, else
 * by room.
 */
export function UnreadNotificationsContextProvider({ children }: { children: ReactNode }) {
  const client = useApolloClient()
  const { data: user } = useUser()
  const { data: atStart } = useAllMyUnreadNotifications()
  const [{ all, rooms }, setCounts] = useState<Counts>({ all: {} })

  /** How often all have been asked for, and which of these times was answered last. */
  const asked = useRef(0)
  const answered = useRef(0)
  /** What has been asked of single rooms since all were asked for: that answer may be older. */
  const newer = useRef<UnreadCounts>(undefined)

  const takeAll = useCallback((counts: UnreadCounts | undefined) => {
    const isAnswer = !!counts && Object.keys(counts).length > 0
    if (isAnswer) setCounts({ all: toNumbers(counts), rooms: newer.current })
    return isAnswer
  }, [])
  useEffect(() => void takeAll(atStart), [atStart, takeAll])

  const readAll = useLoadAnew(async () => {
    const time = ++asked.current
    newer.current = undefined
    if (takeAll(await askForAll(client).catch(() => undefined))) answered.current = time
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

  useUnreadPostCountUpdate(() => {
    const time = asked.current
    return (counts) => {
      if (time < answered.current) return // by now there is a newer answer about all
      const now = toNumbers(counts)
      if (time === asked.current) newer.current = { ...newer.current, ...now }
      setCounts((held) => ({ ...held, rooms: { ...held.rooms, ...now } }))
    }
  })

  const homeRoomIds = user?.homefeedRoomIds
  const value = useMemo(
    () => ({ unreadCounts: rooms ? withHome({ ...all, ...rooms }, homeRoomIds ?? []) : all }),
    [all, rooms, homeRoomIds],
  )
  return <NotificationsContext value={value}>{children}</NotificationsContext>
}

export const useAllUnreadNotificationCounts = () => useContext(NotificationsContext)

/** The count to show beside a menu entry. Above 99 it is a text, so that readers can't compare it as a number alone. */
export function useUnreadNotificationCounts(key: string): { unreadCount: number | '99+' } {
  const count = useAllUnreadNotificationCounts().unreadCounts[key] ?? 0
  return { unreadCount: count > 99 ? '99+' : count }
}
