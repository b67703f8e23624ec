import { sendToDesktopShell } from './desktopShell'
import { isNativeShell, nativeShell } from './nativeShell'
import { readStore, removeFromStore, writeStore } from './stores'

const START_PATH = 'startPath'

export function reloadApp() {
  nativeShell().splashScreen?.show()
  if (!sendToDesktopShell('refresh-app', { params: {} })) window.location.reload()
}

/** Reloads unless the page would end at the browser's own message that nobody answers. Tells whether it does. */
export async function reloadIfReachable() {
  // biome-ignore lint/style/noRestrictedGlobals: no key goes along
  const answer = isNativeShell() || (await fetch('/').catch(() => undefined))
  if (answer) reloadApp()
  return !!answer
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
