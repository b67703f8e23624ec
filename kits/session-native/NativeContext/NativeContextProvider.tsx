import { useHistory } from 'kits/router/AppRouter'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect } from 'react'
import { useHandleOpenURL } from '../deepLinks'
import { isNativeShell, nativeShell } from '../nativeShell'
import { NativeContext } from './NativeContext'
import { resetStatusBarOverlay, updateNativeStatusBar } from './statusBar'
import { useNativeLifecycle } from './useNativeLifecycle'

const services = {
  updateNativeStatusBar,
  capturePhoto: async () => (await nativeShell().capture?.photo()) ?? [],
  captureVideo: async () => (await nativeShell().capture?.video()) ?? [],
}

/** Ties the client to the phone shell: status bar, back button, keyboard, links. In a browser it does nothing. */
export function NativeContextProvider({ children }: { children: ReactNode }) {
  const history = useHistory()
  const { primary } = useTheme().color
  useNativeLifecycle(history)
  useHandleOpenURL({ history })

  useEffect(() => updateNativeStatusBar({ color: primary }), [primary])
  useEffect(() => {
    if (!isNativeShell()) return
    document.addEventListener('resume', resetStatusBarOverlay)
    return () => document.removeEventListener('resume', resetStatusBarOverlay)
  }, [])

  return <NativeContext value={services}>{children}</NativeContext>
}
