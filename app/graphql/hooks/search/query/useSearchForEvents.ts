import type { ErrorLike } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { useCallback, useMemo, useRef, useState } from 'react'
import { SEARCH_FOR_EVENTS } from '~/graphql/gql/src/search/query/searchForEvents'
import { noMonths, takeMonth } from './calendarEvents/months'
import { shapeEvent } from './calendarEvents/shapeEvent'

interface Search {
  /** Such as "3-2027". */
  monthYear: string
  /** Without it, the events of all rooms. */
  roomId?: number
}

/** A month that is asked for again needs an answer of its own: that of the first request is older. */
const context = { queryDeduplication: false }

export function useSearchForEvents() {
  const client = useApolloClient()
  const { color } = useTheme()
  const [held, setHeld] = useState(noMonths)
  const [running, setRunning] = useState(0)
  const [error, setError] = useState<ErrorLike>()
  const requests = useRef(0)

  const searchEvents = useCallback(
    async ({ monthYear, roomId }: Search) => {
      requests.current += 1
      const asked = requests.current
      setRunning((count) => count + 1)
      setError(undefined)
      try {
        const { data } = await client.query({
          query: SEARCH_FOR_EVENTS,
          variables: { input: { monthYear, roomId } },
          fetchPolicy: 'network-only',
          context,
        })
        setHeld((before) => takeMonth(before, { month: monthYear, asked, events: data?.searchForEvents ?? [] }))
      } catch (failure) {
        setError(failure as ErrorLike)
        throw failure
      } finally {
        setRunning((count) => count - 1)
      }
    },
    [client],
  )

  const data = useMemo(() => {
    const allEvents = [...held.events.values()].map(({ event }) => shapeEvent(event, color.primary))
    allEvents.sort((a, b) => a.start.getTime() - b.start.getTime())
    const rooms = new Map(allEvents.map(({ room }) => [room.id, room]))
    const eventRooms = [...rooms.values()].map((room, at) => ({ ...room, color: color.indexedBackgrounds[at]! }))
    return { allEvents, eventRooms }
  }, [held, color])
  return { searchEvents, loading: running > 0, error, data }
}
