import { useHistory } from 'kits/router/AppRouter'
import { forgetDeadSession } from 'kits/session-native/deadSession'
import { unpackFor } from 'kits/session-native/luggage'
import { tellOtherTabs } from 'kits/session-native/otherTabs'
import { type ReactNode, useLayoutEffect, useState } from 'react'

interface BackAtWorkProps {
  memberId: number
  children: ReactNode
}

/**
 * Leads members whose session ended while they wrote back to where they were, before anything of theirs is drawn. What
 * somebody else has left in this tab is gone by then.
 */
export function BackAtWork({ memberId, children }: BackAtWorkProps) {
  const history = useHistory()
  const [isReady, setIsReady] = useState(false)
  useLayoutEffect(() => {
    forgetDeadSession()
    tellOtherTabs('signed in')
    const getPath = () => {
      const { pathname, search, hash } = history.location
      return pathname + search + hash
    }
    const path = unpackFor(memberId, getPath)
    if (path) history.replace(path)
    setIsReady(true)
  }, [memberId, history])
  return isReady && children
}
