import { sendToDesktopShell } from './desktopShell'
import { isNativeShell, nativeShell } from './nativeShell'
import { readStore, removeFromStore, writeStore } from './stores'

const START_PATH = 'startPath'

export function reloadApp() {
  nativeShell().splashScreen?.show()
  if (!sendToDesktopShell('refresh-app', { params: {} })) window.location.reload()
}

/** Whether another page would come. Else this one would end at the browser's own message, which no line that is back removes. */
// biome-ignore lint/style/noRestrictedGlobals: no key goes along
export const isPageReachable = async () => isNativeShell() || !!(await fetch('/').catch(() => undefined))

/** Reloads only then, and tells whether it does. */
export async function reloadIfReachable() {
  const isReachable = await isPageReachable()
  if (isReachable) reloadApp()
  return isReachable
}

/**
 * Loads the client anew at a path. In the phone shell the router lives in memory and would begin at "/", so the path
 * waits for it in the tab's store.
 */
export function restartAt(path: string) {
  const route = `/${path.replace(/^\/+/, '')}` // two slashes would name another host
  if (!isNativeShell()) return window.location.assign(route)
  writeStore('sessionStorage', START_PATH, route)
  reloadApp()
}

/** The path that `restartAt` left for this start; asked once, when the router is made. */
export function takeStartPath(): string | undefined {
  const path = readStore('sessionStorage', START_PATH)
  removeFromStore('sessionStorage', START_PATH)
  return path
}
