import { leaveUnasked } from 'kits/router/LeaveGate'
import { packForGood } from 'kits/session-native/unsavedWork'

/** Signs out whoever isn't there any more. Their words wait for them, and nobody else is asked about them. */
export function leaveWhenIdle(goTo: (path: string) => void) {
  packForGood()
  leaveUnasked(() => goTo('/logout?ended'))
}
