import { sendToDesktopShell } from 'kits/session-native/desktopShell'
import { isNativeShell, nativeShell } from 'kits/session-native/nativeShell'

/** Whether the member is in a shell, which opens pages and saves files itself. */
export function handToShell(url: string) {
  if (sendToDesktopShell('download-btn', { url })) return true
  if (isNativeShell()) nativeShell().browser?.open(url, '_system', 'location=yes')
  return isNativeShell()
}

/** Hands a file's address to whoever can save it: the desktop shell, the phone's own browser or a new window. */
export function downloadFile(url: string): void {
  if (!handToShell(url)) window.open(url, '_blank', 'noopener')
}

let frame: HTMLIFrameElement | undefined

/**
 * Has a file saved whose address has come some time after the press: browsers hold back a new window then. A hidden frame
 * has them save it, from other hosts, too. Only a page loads there, such as one that says why there is no file.
 */
export function downloadInFrame(url: string, onFailure: () => void): void {
  if (handToShell(url)) return
  frame?.remove()
  frame = Object.assign(document.createElement('iframe'), { hidden: true, src: url, onload: onFailure })
  document.body.append(frame)
}
