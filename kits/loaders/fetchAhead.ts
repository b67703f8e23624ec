import { whenIdle } from 'kits/react-tools/whenIdle'

let awaited = 0
const waiting = new Set<() => void>()

/** For a part on the screen whose code is on its way: nothing is fetched ahead until the returned function is called. */
export function awaitCode() {
  awaited++
  return () => {
    awaited--
    if (!awaited) for (const look of [...waiting]) look()
  }
}

/**
 * Fetches what somebody may need soon, while the page has nothing else to do: on a slow line it would take the place of what
 * is looked at. What comes back calls it off.
 */
export function fetchAhead(fetchCode: () => unknown) {
  let callOff = () => {}
  const look = () => {
    waiting.delete(look)
    // A part that has come may hold others, so it is asked again once these are drawn.
    callOff = whenIdle(() => {
      if (awaited) waiting.add(look)
      else fetchCode()
    })
  }
  look()
  return () => {
    waiting.delete(look)
    callOff()
  }
}
