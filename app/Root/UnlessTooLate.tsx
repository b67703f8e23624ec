import { cookiesLoggedIn } from 'kits/session-native/keyStore'
import { expectMemberAt } from 'kits/session-native/luggage'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { type ReactNode, useEffect, useState } from 'react'
import { useLocation, useNavigate } from 'react-router'
import { isTimeOver } from '~/_helpers/idle/lastUse'

/** In place of all that is the member's, who may come back later to what was opened here. */
function SignOutUnasked() {
  const location = useLocation()
  const navigate = useNavigate()
  useEffect(() => {
    // each time: who presses "Back" twice is led away twice
    const { pathname, search, hash } = location
    if (pathname === '/logout') return
    expectMemberAt(pathname + search + hash)
    void navigate('/logout?ended', { replace: true })
  }, [location, navigate])
  return null
}

/** Whoever reloads the page or goes back after a long time may be anybody, and finds no screen beside a sign-out, either. */
export function UnlessTooLate({ children }: { children: ReactNode }) {
  const { auto_logout } = useAppSettings()
  // Decided once: if the setting is turned on later, the time from before it was off says nothing.
  const [isTooLate] = useState(() => !cookiesLoggedIn() || (!!auto_logout && isTimeOver()))
  return isTooLate ? <SignOutUnasked /> : children
}
