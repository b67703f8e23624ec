/** Who does nothing here for so long, in ms, may have written on at another device beside this one. */
const ABSENCE = 30_000
const signsOfLife = ['pointermove', 'pointerdown', 'keydown'] as const

/** Tells when the member turns to the page again that was in view all along. Returns the end of that. */
export function onReturn(tell: () => void) {
  let lastSeen = Date.now()
  const noteLife = () => {
    const isBack = Date.now() - lastSeen > ABSENCE
    lastSeen = Date.now()
    if (isBack) tell()
  }
  /** Who listens to that has read anew by itself. */
  const noteVisibility = () => {
    lastSeen = Date.now()
  }
  for (const sign of signsOfLife) window.addEventListener(sign, noteLife, true)
  document.addEventListener('visibilitychange', noteVisibility)
  return () => {
    for (const sign of signsOfLife) window.removeEventListener(sign, noteLife, true)
    document.removeEventListener('visibilitychange', noteVisibility)
  }
}
