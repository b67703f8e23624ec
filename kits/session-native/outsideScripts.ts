let haveRun = false
let haveEnded = false

/** To be told for each script by somebody else: nothing takes it out of the page again, nor what it knows of the member. */
export function noteOutsideScript() {
  haveRun = true
}

/**
 * Calls a function that such a script leaves in the page, if it is there, and until the member's session ends. Its failures
 * are not the client's.
 */
export function callOutside(name: string, ...values: unknown[]) {
  if (haveEnded) return
  try {
    ;(window as unknown as Record<string, ((...values: unknown[]) => void) | undefined>)[name]?.(...values)
  } catch (error) {
    console.error(':ignore error', error)
  }
}

/** To be called when the member's session ends. True where only a new page is free of what such scripts have left. */
export function endOutsideScripts() {
  if (haveRun) callOutside('Intercom', 'shutdown')
  haveEnded = haveRun
  return haveRun
}
