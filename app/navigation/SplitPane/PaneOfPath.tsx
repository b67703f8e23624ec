import { matchPatterns } from 'kits/router/Switch'
import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import { useLocation } from 'react-router'
import { routes } from '../routes'
import { useSplitPaneContext } from './SplitPaneContext'

/** The routes of a post or a member beside the list that it was chosen from. */
const detailsRoutes = Object.values(routes).filter((route) => /:(postId|userId)$/.test(route))

/** On a phone, a path that names a post or a member shows it at once, and any other shows the list. */
export function PaneOfPath() {
  const { pathname } = useLocation()
  const { showDetails, setShowDetails } = useSplitPaneContext()
  const wasShown = useRef(showDetails)

  const follow = useEffectEvent(() => {
    const namesDetails = !!matchPatterns(detailsRoutes, false, pathname)
    // Who has just asked for the details together with another path wants them there, as the pages of a room do.
    const isAskedFor = showDetails && !wasShown.current
    if (namesDetails !== showDetails && !isAskedFor) setShowDetails(namesDetails, false)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the header's button shows the list and leaves the path
  useLayoutEffect(() => follow(), [pathname])
  useLayoutEffect(() => {
    wasShown.current = showDetails
  }, [showDetails])
  return null
}
