import { useApolloClient } from '@apollo/client/react'
import { useCallback, useEffect, useRef } from 'react'
import { TRACK_USER_VIDEO_VIEW_TIME } from '~/graphql/gql/src/tracking/mutation/trackUserVideoViewTime'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'

/**
 * Tells the server how far the member has watched a video, and without a position that it has ended. Nothing later makes
 * up for that, so it waits for a connection. Resolves with whether the server has taken it.
 */
export function useTrackUserVideoViewTime({ atomId }: { atomId: number }) {
  const client = useApolloClient() // straight to the client: a hook for the mutation would redraw the video each time
  const leaving = useRef<AbortController>(undefined)
  useEffect(() => {
    leaving.current = new AbortController()
    return () => leaving.current?.abort()
  }, [])
  const trackUserVideoViewTime = useCallback(
    async (seconds?: number) => {
      const input = seconds ? { atomId, secondsWatched: seconds } : { atomId }
      const send = () => client.mutate({ mutation: TRACK_USER_VIDEO_VIEW_TIME, variables: { input } })
      const sent = seconds === undefined ? untilAnswered(send, leaving.current!.signal) : send()
      return sent.then(
        () => true,
        () => false,
      )
    },
    [client, atomId],
  )
  return { trackUserVideoViewTime }
}
