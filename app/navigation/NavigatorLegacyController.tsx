import { useHistory } from 'kits/router/AppRouter'
import { legacyGlobal } from 'kits/session-native/legacyGlobal'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { type ReactNode, useMemo } from 'react'

/** Lets older pages and plugins reach the router through the global object. */
export function NavigatorLegacyController({ children }: { children: ReactNode }) {
  const history = useHistory()
  const appRouter = useMemo(
    () => ({
      navigate(path: string, { trigger = false } = {}) {
        console.warn(`Vexlo.appRouter.navigate for route "${path}" used`)
        if (trigger) history.push(path)
        // The address alone changes: the screen stays, and the router hears nothing of it.
        // In the phone shell the address is that of a file, which a reload must find again.
        else if (!isNativeShell()) window.history.replaceState(window.history.state, '', path)
      },
      getParameterByName(name: string) {
        const { pathname, search } = history.location
        console.warn(`Vexlo.appRouter.getParameterByName "${name}" used for route ${pathname}`)
        return new URLSearchParams(search).get(name)
      },
    }),
    [history],
  )
  const legacy = legacyGlobal()
  legacy.appRouter = Object.assign(legacy.appRouter ?? {}, appRouter)
  return children
}
