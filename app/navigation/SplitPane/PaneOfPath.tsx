import { matchPatterns } from 'kits/router/Switch'
import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import { useLocation } from 'react-router'
import { useQueryParams } from '~/_helpers/location/useQueryParams'
import { routes } from '../routes'
import { namesDetails } from './focusOpened'
import { useSplitPaneContext } from './SplitPaneContext'

/** On a phone, an address that names a post, a member or a room's page shows it at once, and any other shows the list. */
export function PaneOfPath() {
  const { pathname } = useLocation()
  const { page, type } = useQueryParams()
  const { showDetails, setShowDetails } = useSplitPaneContext()
  const wasShown = useRef(showDetails)
  const lastPage = useRef('')

  const follow = useEffectEvent(() => {
    const { roomId } = matchPatterns(routes.room, false, pathname) ?? {}
    // A type narrows the room's list, as the counts of its pages do: such an address is about the list.
    const roomPage = roomId && page && !type ? `${roomId} ${page}` : ''
    // The tabs of a room's list take the page along, which doesn't ask for it again.
    const namesPage = !!roomPage && roomPage !== lastPage.current && !!matchPatterns(routes.room, true, pathname)
    lastPage.current = roomPage
    const areDetailsNamed = namesPage || namesDetails(pathname)
    // Who has just asked for the details together with another path wants them there, as the pages of a room do.
    const isAskedFor = showDetails && !wasShown.current
    if (areDetailsNamed !== showDetails && !isAskedFor) setShowDetails(areDetailsNamed, false)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the header's button shows the list and leaves the path
  useLayoutEffect(() => follow(), [pathname, page, type])
  useLayoutEffect(() => {
    wasShown.current = showDetails
  }, [showDetails])
  return null
}
