import { useEffect, useRef } from 'react'

/** Its `current` tells work that has outlasted its element that nobody sees the element any more. */
export function useIsGone() {
  const isGone = useRef(false)
  useEffect(() => {
    isGone.current = false // strict rendering mounts twice
    return () => {
      isGone.current = true
    }
  }, [])
  return isGone
}
