import { describeColor } from 'kits/settings-theme/theme/colors'
import { nativeShell } from '../nativeShell'

/** Puts the web view back below the status bar after a system screen has disturbed it. */
export function resetStatusBarOverlay() {
  const { statusBar } = nativeShell()
  statusBar?.overlayWebView(true)
  statusBar?.overlayWebView(false)
}

/** Takes "#" with six digits or the rgb notation; any other colour leaves the status bar as it is. */
export function updateNativeStatusBar({ color }: { color: string }) {
  const { statusBar } = nativeShell()
  if (!statusBar) return
  resetStatusBarOverlay()
  try {
    const { contrast, hexString } = describeColor(color)
    statusBar.setContent(contrast === '#ffffff' ? 'light' : 'default')
    statusBar.setBackground(hexString)
  } catch {
    console.warn('The status bar cannot take the colour', color)
  }
}
