import { type SyntheticEvent, useState } from 'react'
import { useInterval } from '~/_helpers/useInterval'
import type { ProvisionedVideoProps } from './ProvisionedVideo'

type FilmEvent = SyntheticEvent<HTMLVideoElement>

/** Tells the server how far a member has watched, and the post once that is all. Returns what the player has to tell. */
export function useViewTimeReports({
  postId,
  trackUserVideoViewTime,
  useMarkTrainingCompletedHook,
}: Pick<ProvisionedVideoProps, 'postId' | 'trackUserVideoViewTime' | 'useMarkTrainingCompletedHook'>) {
  const { markCompleted } = useMarkTrainingCompletedHook()
  const [playing, setPlaying] = useState<HTMLVideoElement>()
  useInterval(() => void trackUserVideoViewTime?.(playing?.currentTime), playing ? 5000 : null)
  return {
    onPlay: ({ currentTarget }: FilmEvent) => void trackUserVideoViewTime?.(currentTarget.currentTime),
    onPlaying: ({ currentTarget }: FilmEvent) => setPlaying(currentTarget),
    onPause: () => setPlaying(undefined),
    onEnded: async ({ currentTarget: { currentTime, duration } }: FilmEvent) => {
      if (!postId) return
      const isTold = await trackUserVideoViewTime?.()
      // A stream may end a little early.
      if (isTold && currentTime >= duration - 1) markCompleted({ postId })
    },
  }
}
