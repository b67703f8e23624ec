/** Runs it while the page has nothing else to do, unless the returned function is called before. */
export function whenIdle(run: () => unknown) {
  // Safari doesn't tell when it is idle.
  if (!window.requestIdleCallback) {
    const timer = setTimeout(run, 200)
    return () => clearTimeout(timer)
  }
  const request = requestIdleCallback(() => void run())
  return () => cancelIdleCallback(request)
}
