import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { parseWebAddress } from '~/_helpers/parseWebAddress'

let pages: { window: Window; address: string }[] = []

/**
 * Lets a page speak to the client that no frame's `src` names: one in a window of its own, or one that a form opens in a
 * frame. Call it with the address that the client sends the window to.
 */
export function connectPage(window: Window | null, address: string) {
  if (!window) return
  const others = pages.filter((page) => page.window !== window && !page.window.closed)
  pages = [...others, { window, address }]
}

/**
 * Opens a page outside the client that may speak to it, so only one that an administrator has chosen. False when the
 * browser holds new windows back, as it does while nobody has clicked.
 */
export function openConnectedPage(address: string) {
  if (isNativeShell()) {
    openExternal(address)
    return true
  }
  const page = window.open(address, '_blank')
  connectPage(page, address)
  return page !== null
}

/**
 * The address that the client gave the sender of a message; nothing unless the client has opened that window and its page
 * still is of the same origin. Any sandboxed page has the origin "null".
 */
export function senderAddress({ source, origin }: MessageEvent) {
  if (!source || origin === 'null') return undefined
  const frame = [...document.querySelectorAll('iframe')].find(({ contentWindow }) => contentWindow === source)
  const page = pages.find(({ window }) => window === source)
  return [frame?.src, page?.address].find((address) => address && parseWebAddress(address)?.origin === origin)
}
