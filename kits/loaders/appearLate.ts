import { fadeIn } from 'kits/settings-theme/FadeIn'

/** In ms. */
const [DELAY, GAP] = [200, 100]

/** What comes at once leaves no flash of a skeleton. */
export const appearLate = { animation: `${fadeIn} 150ms var(--appear-after, ${DELAY}ms) both` }

/** The last placeholder of a larger part that was seen: when its wait began, and when it went. */
let lastSeen = { since: 0, until: -GAP }

/**
 * For an element around such a placeholder: where it takes the place of another one, it goes on with that one's wait. Without
 * that, the screen would be empty for a moment between the two.
 */
export function goOnWaiting(element: HTMLElement | null) {
  if (!element) return
  const now = performance.now()
  const isNext = now >= lastSeen.until && now < lastSeen.until + GAP
  const since = isNext ? lastSeen.since : now
  if (isNext) element.style.setProperty('--appear-after', `${DELAY + since - now}ms`)
  return () => {
    const until = performance.now()
    if (until - since > DELAY) lastSeen = { since, until }
  }
}
