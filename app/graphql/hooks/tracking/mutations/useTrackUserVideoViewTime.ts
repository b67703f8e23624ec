import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { TRACK_USER_VIDEO_VIEW_TIME } from '~/graphql/gql/src/tracking/mutation/trackUserVideoViewTime'

/**
 * Tells the server how far the member has watched a video; without a position, that it starts or has ended. The promise
 * never rejects.
 */
export function useTrackUserVideoViewTime({ atomId }: { atomId: number }) {
  const client = useApolloClient() // straight to the client: a hook for the mutation would redraw the video each time
  const trackUserVideoViewTime = useCallback(
    async (seconds?: number) => {
      const input = seconds ? { atomId, secondsWatched: seconds } : { atomId }
      await client.mutate({ mutation: TRACK_USER_VIDEO_VIEW_TIME, variables: { input } }).catch(() => {})
    },
    [client, atomId],
  )
  return { trackUserVideoViewTime }
}
