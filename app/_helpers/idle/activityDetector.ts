import { onActivityElsewhere, tellActivity } from './activityElsewhere'
import { COUNTS_AS_INPUT } from './countAsInput'
import { joinUse, keepTabUse, readClientUse, type Use } from './lastUse'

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
  let isSeenElsewhere = () => false
  let lastActivity = Date.now()
  const timeToLeave = timeToIdle + timeToAnswer
  const idleSince = () => lastActivity + timeToIdle

  /** `onSeenElsewhere` is called when it turns out that the member has used another tab since, or talks to others. */
  const start = (onChange: (isIdle: boolean) => void, onSeenElsewhere = () => {}) => {
    let isIdle = false
    let timer: ReturnType<typeof setTimeout> | undefined
    /** The latest use that is known here: what the browser has noted may be this tab's own. */
    let latestUse = 0

    const noteInput = (at: number) => {
      lastActivity = latestUse = at
      tellActivity(at)
    }
    const change = (next: boolean) => {
      if (isIdle === next) return
      isIdle = next
      onChange(next)
    }
    // Timers stand still while a laptop sleeps and run late in a hidden tab, so the clock decides.
    const isOverdue = () => Date.now() >= idleSince()
    const check = (told?: Use) => {
      clearTimeout(timer)
      const before = lastActivity
      for (const use of [readClientUse(), told]) {
        if (!use || use.until <= latestUse) continue
        latestUse = use.until
        lastActivity = joinUse(lastActivity, use, timeToLeave)
      }
      change(isOverdue())
      if (!isIdle) timer = setTimeout(check, Math.min(timeToIdle, idleSince() - Date.now()))
      if (lastActivity === before) return false
      keepTabUse(lastActivity)
      if (!isIdle) onSeenElsewhere()
      return !isIdle
    }
    const handleActivity = ({ type }: Event) => {
      const wasIdle = isIdle
      if (isOverdue()) check()
      const now = Date.now()
      if (now >= lastActivity + timeToLeave || (isIdle && ignoredEventsWhenIdle.includes(type))) return
      // The first touch after a sleep only reveals that the time had run out; it doesn't undo it.
      if (isIdle && !wasIdle) return
      noteInput(now)
      if (isIdle) check()
      if (type === COUNTS_AS_INPUT) onSeenElsewhere()
    }
    const handleInactivity = () => {
      lastActivity = Date.now() - timeToIdle
      check()
    }

    const listening = new AbortController()
    const options = { capture: true, passive: true, signal: listening.signal }
    for (const event of activityEvents) window.addEventListener(event, handleActivity, options)
    for (const event of inactivityEvents) window.addEventListener(event, handleInactivity, { signal: listening.signal })
    document.addEventListener('visibilitychange', () => check(), options)
    for (const event of ['pageshow', 'popstate']) window.addEventListener(event, () => check(), options)
    const ignoreOtherTabs = onActivityElsewhere((at) => check({ since: at, until: at }))

    noteInput(Date.now()) // who opens the page is there
    check()

    isSeenElsewhere = () => check()
    stop = () => {
      isSeenElsewhere = () => false
      clearTimeout(timer)
      ignoreOtherTabs()
      listening.abort()
    }
  }

  return {
    start,
    stop: () => stop(),
    idleSince,
    /** Looks whether the member has used another tab meanwhile, and is no longer idle by that. */
    isSeenElsewhere: () => isSeenElsewhere(),
  }
}
