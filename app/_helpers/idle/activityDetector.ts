import { throttle } from 'es-toolkit/function'
import { onNewsOfOtherTabs, tellOtherTabs } from 'kits/session-native/otherTabs'

export interface IdleOptions {
  /** In ms without any input. */
  timeToIdle: number
  /** Events that don't count as activity once the member is idle. */
  ignoredEventsWhenIdle?: string[]
  /** Events that make the member idle at once, such as "blur". */
  inactivityEvents?: string[]
}

// Input alone: scrolling and focus also come from the page itself.
const activityEvents = ['pointermove', 'pointerdown', 'keydown', 'wheel', 'touchmove']

// The client may be open in several tabs, of which the member uses one at a time.
const tellActivity = throttle(() => tellOtherTabs('active'), 1000)

export type ActivityDetector = ReturnType<typeof createActivityDetector>

/** Reports when the member falls idle and when they are back. */
export function createActivityDetector({ timeToIdle, ignoredEventsWhenIdle = [], inactivityEvents = [] }: IdleOptions) {
  let stop = () => {}

  const start = (onChange: (isIdle: boolean) => void) => {
    let isIdle = false
    let lastActivity = Date.now()
    let timer: ReturnType<typeof setTimeout> | undefined

    const change = (next: boolean) => {
      if (isIdle === next) return
      isIdle = next
      onChange(next)
    }
    // Timers stand still while a laptop sleeps and run late in a hidden tab, so the clock decides.
    const isOverdue = () => Date.now() - lastActivity >= timeToIdle
    const check = () => {
      clearTimeout(timer)
      if (isOverdue()) change(true)
      else timer = setTimeout(check, Math.min(timeToIdle, lastActivity + timeToIdle - Date.now()))
    }
    const noteActivity = () => {
      lastActivity = Date.now()
      if (!isIdle) return
      change(false)
      check()
    }
    const handleActivity = ({ type }: Event) => {
      if (isIdle && ignoredEventsWhenIdle.includes(type)) return
      tellActivity()
      // The first touch after a sleep only reveals that the time had run out; it doesn't undo it.
      if (!isIdle && isOverdue()) check()
      else noteActivity()
    }
    const handleInactivity = () => {
      clearTimeout(timer)
      change(true)
    }

    const listening = new AbortController()
    const options = { capture: true, passive: true, signal: listening.signal }
    for (const event of activityEvents) window.addEventListener(event, handleActivity, options)
    for (const event of inactivityEvents) window.addEventListener(event, handleInactivity, { signal: listening.signal })
    document.addEventListener('visibilitychange', check, options)
    const ignoreOtherTabs = onNewsOfOtherTabs('active', noteActivity)
    check()

    stop = () => {
      clearTimeout(timer)
      ignoreOtherTabs()
      listening.abort()
    }
  }

  return { start, stop: () => stop() }
}
