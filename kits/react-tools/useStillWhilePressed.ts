import { type PointerEvent, useState } from 'react'

/** A tap on glass becomes a click only a moment after the finger has gone. */
const TAP = 100

/** Holds a list while one of its rows is pressed: an answer that comes just then would put another row in its place. */
export function useStillWhilePressed<List>(latest: List) {
  const [held, setHeld] = useState<{ list: List }>()
  const onPointerDownCapture = ({ button, target }: PointerEvent) => {
    if (button || !(target as Element).closest('[role=option]')) return
    setHeld({ list: latest })
    const end = new AbortController()
    const letGo = () => {
      end.abort()
      setTimeout(() => setHeld(undefined), TAP)
    }
    for (const type of ['pointerup', 'pointercancel']) window.addEventListener(type, letGo, { signal: end.signal })
  }
  return { list: held ? held.list : latest, onPointerDownCapture }
}
