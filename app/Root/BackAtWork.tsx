import { useLatest } from 'kits/react-tools/useLatest'
import { useHistory } from 'kits/router/AppRouter'
import { forgetDeadSession } from 'kits/session-native/deadSession'
import { takeOverTab } from 'kits/session-native/hiddenPage'
import { unpackFor } from 'kits/session-native/luggage'
import { getLastMember, nameOf } from 'kits/session-native/member'
import { leaveValuesTo } from 'kits/session-native/memberValues'
import { tellOtherTabs } from 'kits/session-native/otherTabs'
import { getWantedPath, keepWantedPath } from 'kits/session-native/wantedPath'
import { type ReactNode, useLayoutEffect, useState } from 'react'
import { wantedPath } from '~/_views/LoginView/wantedPath'
import { clearStoredAnswers } from '~/graphql/client/clearStoredAnswers'

interface BackAtWorkProps {
  memberId: number
  memberName?: string | null
  children: ReactNode
}

/**
 * Leads members whose session ended while they wrote back to where they were, and others to what they had opened before a
 * single sign-on, before anything of theirs is drawn. What somebody else has left in this tab is gone by then.
 */
export function BackAtWork({ memberId, memberName, children }: BackAtWorkProps) {
  const history = useHistory()
  const [isReady, setIsReady] = useState(false)
  const latestName = useLatest(memberName)
  useLayoutEffect(() => {
    forgetDeadSession()
    tellOtherTabs('signed in')
    const getPath = () => {
      const { pathname, search, hash } = history.location
      return pathname + search + hash
    }
    // A single sign-on ends at the start page, unless the server names another.
    const wanted = wantedPath(history.location) === '/' ? getWantedPath() : undefined
    keepWantedPath('/')
    const last = getLastMember()
    if (last && last !== nameOf(memberId)) {
      // their session has ended by itself
      leaveValuesTo(last)
      void clearStoredAnswers()
    }
    const path = unpackFor(memberId, getPath, latestName.current ?? undefined) ?? wanted
    takeOverTab()
    if (path) history.replace(path)
    setIsReady(true)
  }, [memberId, latestName, history])
  return isReady && children
}
