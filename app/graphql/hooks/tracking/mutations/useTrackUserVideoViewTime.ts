import { useApolloClient } from '@apollo/client/react'
import { useCallback, useRef } from 'react'
import { type Position, reportEnd, reportPosition } from './filmReports'

/**
 * Tells the server how far the member has watched a video, and without a position that it has ended. Nothing later makes
 * up for that, so it waits for a connection. Resolves with whether the server has taken it.
 */
export function useTrackUserVideoViewTime({ atomId }: { atomId: number }) {
  const client = useApolloClient() // straight to the client: a hook for the mutation would redraw the video each time
  const last = useRef<Position>({})
  const trackUserVideoViewTime = useCallback(
    (seconds?: number) => {
      if (seconds === undefined) return reportEnd(client, atomId, last.current)
      last.current = { seconds }
      return reportPosition(client, atomId, last.current)
    },
    [client, atomId],
  )
  return { trackUserVideoViewTime }
}
