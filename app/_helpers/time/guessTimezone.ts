/** Asking the browser takes long, and a list asks for each of its dates: an answer holds for so long, in ms. */
const HOLDS_FOR = 60_000

let known: { zone: string; since: number } | undefined

/** That of the browser. */
export function guessTimezone() {
  const now = performance.now()
  if (!known || now - known.since > HOLDS_FOR)
    known = { zone: Intl.DateTimeFormat().resolvedOptions().timeZone, since: now }
  return known.zone
}
