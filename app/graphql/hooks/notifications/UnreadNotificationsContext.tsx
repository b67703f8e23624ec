import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { sumBy } from 'es-toolkit/math'
import { mapValues } from 'es-toolkit/object'
import { isEmptyObject } from 'es-toolkit/predicate'
import { delay } from 'es-toolkit/promise'
import { useLoadAnew } from 'kits/react-tools/useLoadAnew'
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useRef, useState } from 'react'
import { secondTry } from '~/graphql/client/secondTryLink'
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
  const options = { variables: {}, fetchPolicy: 'no-cache', context: secondTry } as const
  return (await readAnew(client, { query: GET_ALL_MY_UNREAD_NOTIFICATIONS, ...options })).data
    ?.getAllMyUnreadNotifications
}

/** In ms: changes and news that come in a burst have all counts read once at its start, and once behind it. */
const PAUSE = 1000

/** Each question has a number. Answers may overtake each other: what was asked for last counts, and not what came last. */
interface Counts {
  all: UnreadCounts
  /** The question that these answer. */
  question: number
  /** What has been asked of single rooms since. */
  rooms: Record<string, { count: number; question: number }>
}
const nothing: Counts = { all: {}, question: 0, rooms: {} }

function withAll(held: Counts, all: UnreadCounts, question: number): Counts {
  if (question < held.question) return held
  const newer = Object.entries(held.rooms).filter(([, room]) => room.question > question)
  return { all, question, rooms: Object.fromEntries(newer) }
}

function withRooms(held: Counts, counts: UnreadCounts, question: number): Counts {
  if (question < held.question) return held
  const rooms = { ...held.rooms }
  for (const [key, count] of Object.entries(counts))
    if (question > (rooms[key]?.question ?? 0)) rooms[key] = { count, question }
  return { ...held, rooms }
}

/**
 * Keeps what the member has not read yet: read whole at the start, at each return to the page and by `readCountsAgain`, else
 * by room.
 */
export function UnreadNotificationsContextProvider({ children }: { children: ReactNode }) {
  const client = useApolloClient()
  const { data: user } = useUser()
  const { data: atStart } = useAllMyUnreadNotifications()
  const [{ all, rooms }, setCounts] = useState(nothing)
  const questions = useRef(0)

  const takeAll = useCallback((counts: UnreadCounts | undefined, question: number) => {
    if (counts && Object.keys(counts).length) setCounts((held) => withAll(held, toNumbers(counts), question))
  }, [])
  useEffect(() => takeAll(atStart, 0), [atStart, takeAll])

  const readAll = useLoadAnew(async () => {
    const question = ++questions.current
    takeAll(await askForAll(client).catch(() => undefined), question)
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
    const question = ++questions.current
    return (counts) => setCounts((held) => withRooms(held, toNumbers(counts), question))
  })

  const homeRoomIds = user?.homefeedRoomIds
  const value = useMemo(() => {
    if (isEmptyObject(rooms)) return { unreadCounts: all }
    return { unreadCounts: withHome({ ...all, ...mapValues(rooms, ({ count }) => count) }, homeRoomIds ?? []) }
  }, [all, rooms, homeRoomIds])
  return <NotificationsContext value={value}>{children}</NotificationsContext>
}

export const useAllUnreadNotificationCounts = () => useContext(NotificationsContext)

/** The count to show beside a menu entry. Above 99 it is a text, so that readers can't compare it as a number alone. */
export function useUnreadNotificationCounts(key: string): { unreadCount: number | '99+' } {
  const count = useAllUnreadNotificationCounts().unreadCounts[key] ?? 0
  return { unreadCount: count > 99 ? '99+' : count }
}
