import { useEffect, useState } from 'react'

/**
 * For what waits for an answer: it stays for one task more, since working a large answer in takes as long as drawing it, and
 * taps are heard between the two. Until the first tap or key the page itself comes up, and waits for nothing.
 */
export function useOneTaskMore(isWaiting: boolean) {
  const [wasWaiting, setWasWaiting] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setWasWaiting(isWaiting))
    return () => clearTimeout(timer)
  }, [isWaiting])
  return isWaiting || (wasWaiting && !!navigator.userActivation?.hasBeenActive)
}
