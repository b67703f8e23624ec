import { useStore } from 'kits/react-tools/useStore'
import { createContext, useContext } from 'react'
import type { Meeting } from './meeting/Meeting'

export interface Call {
  meeting: Meeting
  /** The chat whose members meet. */
  roomId: number
  /** Takes this member out of the call and closes it. A host ends it for everybody. */
  end: () => void
}

/** The call around: there once the member has joined. */
export const ZoomContext = createContext<Call | undefined>(undefined)

export function useZoomContext() {
  const call = useContext(ZoomContext)
  if (!call) throw new Error('This belongs into a video call')
  return call
}

/** What the reader takes from the meeting, as it changes: `useMeeting((meeting) => meeting.getAudio())`. */
export function useMeeting<Part>(select: (meeting: Meeting) => Part): Part {
  const { meeting } = useZoomContext()
  return useStore({ subscribe: meeting.onChange, get: () => meeting }, select)
}
