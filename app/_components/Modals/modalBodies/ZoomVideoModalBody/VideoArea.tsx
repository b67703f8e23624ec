import type { ReactNode } from 'react'

/** The element that the service's code draws all cameras of a call into. Until it has come, this is a plain box. */
const Player = 'video-player-container' as 'div'

export const VideoArea = ({ children }: { children: ReactNode }) => (
  <Player style={{ display: 'block', position: 'relative', flex: 1, minHeight: 0 }}>{children}</Player>
)
