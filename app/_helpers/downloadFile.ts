import { sendToDesktopShell } from 'kits/session-native/desktopShell'
import { isDesktopShell } from 'kits/session-native/device'
import { isNativeShell, nativeShell } from 'kits/session-native/nativeShell'

/** Hands a file's address to whoever can save it: the desktop shell, the phone's own browser or a new window. */
export function downloadFile(url: string): void {
  if (isDesktopShell()) sendToDesktopShell('download-btn', { url })
  else if (isNativeShell()) nativeShell().browser?.open(url, '_system', 'location=yes')
  else window.open(url, '_blank', 'noopener')
}
