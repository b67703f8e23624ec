import { onActivityElsewhere, tellActivity } from './activityElsewhere'
import { COUNTS_AS_INPUT } from './countAsInput'

export interface IdleOptions {
  /** In ms without any input. */
  timeToIdle: number
  /** In ms from then on. Whoever comes later may be somebody else: that is no activity. Without it, all input is. */
  timeToAnswer?: number
  /** Events that don't count as activity once the member is idle. */
  ignoredEventsWhenIdle?: string[]
  /** Events that make the member idle at once, such as "blur". */
  inactivityEvents?: string[]
}

// Input alone: scrolling and focus also come from the page itself. Screen readers press buttons by a click and nothing else.
const activityEvents = ['pointermove', 'pointerdown', 'keydown', 'click', 'wheel', 'touchmove', COUNTS_AS_INPUT]

export type ActivityDetector = ReturnType<typeof createActivityDetector>

/** Reports when the member falls idle and when they are back. */
export function createActivityDetector({
  timeToIdle,
  timeToAnswer = Number.POSITIVE_INFINITY,
  ignoredEventsWhenIdle = [],
  inactivityEvents = [],
}: IdleOptions) {
  let stop = () => {}
  let lastActivity = Date.now()
  const idleSince = () => lastActivity + timeToIdle

  const start = (onChange: (isIdle: boolean) => void) => {
    let isIdle = false
    lastActivity = Date.now()
    let timer: ReturnType<typeof setTimeout> | undefined

    const change = (next: boolean) => {
      if (isIdle === next) return
      isIdle = next
      onChange(next)
    }
    // Timers stand still while a laptop sleeps and run late in a hidden tab, so the clock decides.
    const isOverdue = () => Date.now() >= idleSince()
    const check = () => {
      clearTimeout(timer)
      if (isOverdue()) change(true)
      else timer = setTimeout(check, Math.min(timeToIdle, idleSince() - Date.now()))
    }
    const noteActivity = (at: number) => {
      lastActivity = at
      if (!isIdle || isOverdue()) return
      change(false)
      check()
    }
    const handleActivity = ({ type }: Event) => {
      const now = Date.now()
      // Two open windows would keep each other signed in if they told one another of it.
      if (now >= idleSince() + timeToAnswer) return check()
      if (isIdle && ignoredEventsWhenIdle.includes(type)) return
      tellActivity(now)
      // The first touch after a sleep only reveals that the time had run out; it doesn't undo it.
      if (!isIdle && isOverdue()) check()
      else noteActivity(now)
    }
    const handleInactivity = () => {
      lastActivity = Date.now() - timeToIdle
      check()
    }

    const listening = new AbortController()
    const options = { capture: true, passive: true, signal: listening.signal }
    for (const event of activityEvents) window.addEventListener(event, handleActivity, options)
    for (const event of inactivityEvents) window.addEventListener(event, handleInactivity, { signal: listening.signal })
    document.addEventListener('visibilitychange', check, options)
    const ignoreOtherTabs = onActivityElsewhere((at) => {
      if (at > lastActivity) noteActivity(at)
    })
    check()

    stop = () => {
      clearTimeout(timer)
      ignoreOtherTabs()
      listening.abort()
    }
  }

  return { start, stop: () => stop(), idleSince }
}
