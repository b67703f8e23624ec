/*
 * Feeds a calendar with the events of one room or of all, month by month. `searchEvents` first
 * takes what the cache knows of a month that isn't held yet, then asks the server and puts the
 * answer both into `held` and into the cache. What is drawn is derived by `showMonths` from
 * `held`, the theme's colours, the deleted posts and the current minute.
 */
import { type ErrorLike, gql, type TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useKept } from 'kits/react-tools/useKept'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { useCallback, useMemo, useRef, useState } from 'react'
import type { SearchForEventsQuery, SearchForEventsQueryVariables } from '~/graphql/gql/generated'
import { SEARCH_FOR_EVENTS } from '~/graphql/gql/src/search/query/searchForEvents'
import { useDeletedPosts } from '~/graphql/hooks/posts/query/useDeletedPosts'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { noMonths, takeMonth } from './calendarEvents/months'
import { showMonths } from './calendarEvents/showMonths'

interface Search {
  /** Such as "3-2027". */
  monthYear: string
  /** Without one, the events of all rooms. */
  roomId?: number
}

/** What the cache keeps for the next visit, as one value: as records, hundreds of events would hold the page up. */
const KNOWN_EVENTS: TypedDocumentNode<
  { knownEvents: NonNullable<SearchForEventsQuery['searchForEvents']> },
  SearchForEventsQueryVariables
> = gql`
  query KnownEvents($input: EventSearchInput) {
    knownEvents(input: $input)
  }
`
/** The events of a calendar. It keeps those of every month that was asked for, also while that is asked for again. */
export function useSearchForEvents() {
  const client = useApolloClient()
  const [held, setHeld] = useState(() => noMonths())
  const [{ running, error }, setProgress] = useState<{ running: number; error?: ErrorLike }>({ running: 0 })
  // The first request gets number 1, which leaves 0 for events from the cache, older than any
  // answer.
  const requests = useRef(0)

  const searchEvents = useCallback(
    async ({ monthYear, roomId }: Search) => {
      requests.current += 1
      const asked = requests.current
      const variables = { input: { monthYear, roomId } }
      setHeld((before) => {
        // Another room starts without months, so events of two rooms don't mix.
        const own = before.roomId === roomId ? before : noMonths(roomId)
        const known = own.months.has(monthYear) ? null : client.readQuery({ query: KNOWN_EVENTS, variables })
        return known ? takeMonth(own, monthYear, { asked: 0, events: known.knownEvents }) : own
      })
      // A count, not a flag: with two months asked for at once, loading ends when the second is
      // done.
      setProgress((before) => ({ running: before.running + 1 }))
      let failure: ErrorLike | undefined
      try {
        const question = { query: SEARCH_FOR_EVENTS, variables }
        const { data } = await readAnew(client, { ...question, fetchPolicy: 'no-cache' })
        const events = data?.searchForEvents ?? []
        client.writeQuery({ query: KNOWN_EVENTS, variables, data: { knownEvents: events } })
        // The calendar may have moved to another room meanwhile. The answer is then left to the
        // cache, for the next visit.
        setHeld((before) => (before.roomId === roomId ? takeMonth(before, monthYear, { asked, events }) : before))
      } catch (reason) {
        failure = reason as ErrorLike
        throw reason
      } finally {
        setProgress((before) => ({ running: before.running - 1, error: failure ?? before.error }))
      }
    },
    [client],
  )

  const { color } = useTheme()
  // Whole minutes let renders within the same minute reuse `shown`. An event that ended at
  // 12:00:30 takes the colour of a past one at the first render from 12:01 on.
  const minute = Math.floor(Date.now() / 60_000)
  const deleted = useDeletedPosts()
  const shown = useMemo(
    () => showMonths(held, { color, deleted, now: minute * 60_000 }),
    [held, color, deleted, minute],
  )
  // A repeated search that brings equal events gives the former array back, so whatever depends on
  // it can stay as it is.
  const allEvents = useKept(shown.allEvents)
  const data = useMemo(() => ({ allEvents, eventRooms: shown.eventRooms }), [allEvents, shown.eventRooms])
  return { searchEvents, loading: running > 0, error, data }
}
