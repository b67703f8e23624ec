import { keepWantedPath } from 'kits/session-native/wantedPath'
import { useEffect } from 'react'
import { Navigate, useLocation } from 'react-router'

/** In place of all that is the member's, who may come back later to what was opened here. */
export function SignOutUnasked() {
  const { key, pathname, search, hash } = useLocation()
  useEffect(() => keepWantedPath(pathname + search + hash), [pathname, search, hash])
  // Drawn anew for who presses "Back" twice: it leads away once.
  return <Navigate key={key} replace to="/logout?ended" />
}
