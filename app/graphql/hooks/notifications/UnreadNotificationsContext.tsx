import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { sortBy } from 'es-toolkit/array'
import { sumBy } from 'es-toolkit/math'
import { mapValues } from 'es-toolkit/object'
import { delay } from 'es-toolkit/promise'
import { useKept } from 'kits/react-tools/useKept'
import { useLoadAnew } from 'kits/react-tools/useLoadAnew'
import { createContext, type ReactNode, useContext, useEffect, useMemo, useRef, useState } from 'react'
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

interface Answer {
  counts: UnreadCounts
  /** The number of its question. */
  question: number
  /** All counts, and not those around a room. */
  isWhole: boolean
}

/** Answers may come in another order than their questions. What was asked for before all counts is in these. */
function withAnswer(held: readonly Answer[], answer: Answer) {
  const answers = sortBy([...held, answer], ['question'])
  const all = answers.findLast(({ isWhole }) => isWhole)
  return all ? answers.slice(answers.indexOf(all)) : answers
}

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
  const [later, setLater] = useState<readonly Answer[]>([])
  const answers = withAnswer(later, { counts: toNumbers(atStart), question: 0, isWhole: true })
  const counts: UnreadCounts = Object.assign({}, ...answers.map((answer) => answer.counts))
  const unreadCounts = useKept(answers.length > 1 ? withHome(counts, user?.homefeedRoomIds ?? []) : counts)

  const questions = useRef(0)
  /** What can't be read, or is answered without counts, stays as it is. */
  const take = async (asked: Promise<UnreadCounts | undefined>, isWhole: boolean) => {
    const question = ++questions.current
    const counts = toNumbers((await asked.catch(() => {})) ?? {})
    if (Object.keys(counts).length) setLater((held) => withAnswer(held, { counts, question, isWhole }))
  }
  useUnreadPostCountUpdate((asked) => void take(asked, false))
  const readAll = useLoadAnew(() => Promise.all([take(askForAll(client), true), delay(PAUSE)]))
  useEffect(() => {
    window.addEventListener('focus', readAll)
    const ends = [onReconnect(readAll), onCountsAsked(readAll)]
    return () => {
      window.removeEventListener('focus', readAll)
      for (const end of ends) end()
    }
  }, [readAll])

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
