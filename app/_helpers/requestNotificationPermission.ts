/** Resolves with true when the browser may show notifications. */
export async function requestNotificationPermission(): Promise<boolean> {
  try {
    return (await Notification.requestPermission()) === 'granted'
  } catch {
    return false
  }
}

let hasAsked = false
function askOnce() {
  if (!hasAsked) void requestNotificationPermission()
  hasAsked = true
}

/** Only Chromium knows this property, and only Chromium shows the question to members who have pressed nothing yet. */
const asksAtStart = () => 'userAgentData' in navigator

/**
 * Has the browser ask the member, at once or at the first click or key, but only once in each start: Chromium blocks pages
 * that repeat the question. Returns what calls it off.
 */
export function askForNotifications(): () => void {
  const end = new AbortController()
  const { signal } = end
  const askIfPressed = () => {
    // Neither Escape nor Shift is a press to the browser, nor one that has opened a window meanwhile.
    if (signal.aborted || navigator.userActivation?.isActive === false) return
    end.abort()
    askOnce()
  }
  if (asksAtStart()) askOnce()
  else if (!hasAsked)
    // What the press is meant for comes first: the question would use it up.
    for (const press of ['click', 'keydown'])
      window.addEventListener(press, () => setTimeout(askIfPressed), { capture: true, signal })
  return () => end.abort()
}
