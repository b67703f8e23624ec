/** Asking the browser takes long, and a list asks for each of its dates: an answer holds for so long, in ms. */
const HOLDS_FOR = 60_000

let known: { zone: string; offset: number; since: number } | undefined

/** That of the browser. */
export function guessTimezone() {
  const now = performance.now()
  const offset = new Date().getTimezoneOffset() // quickly told: another clock counts at once
  if (known?.offset !== offset || now - known.since > HOLDS_FOR)
    known = { zone: Intl.DateTimeFormat().resolvedOptions().timeZone, offset, since: now }
  return known.zone
}
