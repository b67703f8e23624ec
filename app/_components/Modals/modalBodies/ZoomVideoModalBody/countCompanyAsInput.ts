import { countAsInput } from '~/_helpers/idle/countAsInput'
import type { Meeting } from './meeting/Meeting'
import { hasCompany } from './startCall'

/** In ms. Hidden pages have no timer run more often. */
const INTERVAL = 60_000

/** Whoever talks to others may touch nothing for long. Returns what ends it. */
export function countCompanyAsInput(meeting: Meeting) {
  const count = () => {
    if (hasCompany(meeting)) countAsInput()
  }
  count()
  const timer = setInterval(count, INTERVAL)
  const stopListening = meeting.onChange(count) // somebody may join in the last minute
  return () => {
    clearInterval(timer)
    stopListening()
  }
}
