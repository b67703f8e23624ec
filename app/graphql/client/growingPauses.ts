import { growingPause } from 'kits/http/growingPause'

const RECOVERED_AFTER = 60_000

/**
 * The pauses of what goes on for days. They start small again once it has held for a minute, not at each short success. Each
 * may have a limit of its own.
 */
export function growingPauses(longest?: number) {
  let failures = 0
  let triedAgainAt = 0
  return (longestNow = longest) => {
    if (Date.now() - triedAgainAt > RECOVERED_AFTER) failures = 0
    const pause = growingPause(failures++, longestNow)
    triedAgainAt = Date.now() + pause
    return pause
  }
}
