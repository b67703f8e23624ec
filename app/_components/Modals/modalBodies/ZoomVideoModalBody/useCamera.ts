import { useEffect, useRef, useState } from 'react'
import { useZoomContext } from './ZoomContext'

/** Fills the element with the `ref` with a participant's picture. `isShown` tells when it is there. */
export function useCamera(participantId: number, isVideoOn: boolean) {
  const { meeting } = useZoomContext()
  const ref = useRef<HTMLDivElement>(null)
  const [isShown, setIsShown] = useState(false)
  // Somebody may switch faster than the meeting follows: each step waits for the one before.
  const steps = useRef(Promise.resolve())

  useEffect(() => {
    if (!isVideoOn) return
    const place = ref.current!
    let isWanted = true
    let isAttached = false
    const addStep = (step: () => Promise<void>) => {
      // without a picture the avatar stays
      steps.current = steps.current.then(step).catch(() => {})
    }
    addStep(async () => {
      if (!isWanted) return
      const picture = await meeting.attachVideo(participantId)
      isAttached = true
      if (!isWanted) return
      place.replaceChildren(picture)
      setIsShown(true)
    })
    return () => {
      isWanted = false
      setIsShown(false)
      place.replaceChildren()
      addStep(async () => {
        if (isAttached) await meeting.detachVideo(participantId)
      })
    }
  }, [meeting, participantId, isVideoOn])
  return { ref, isShown }
}
