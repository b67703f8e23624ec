import { useEffect } from 'react'

/** How long a framed page has to put itself in order, in ms. */
const DEFAULT_TIMEOUT = 200

/** Tells the screen that it is about to be left, and lets it go a moment later. */
export function DelayedRedirect({ onConfirm }: { onConfirm: () => void }) {
  useEffect(() => {
    window.postMessage('delayed-route-redirect', '*')
    const timer = setTimeout(onConfirm, DEFAULT_TIMEOUT)
    return () => clearTimeout(timer)
  }, [onConfirm])
  return null
}
