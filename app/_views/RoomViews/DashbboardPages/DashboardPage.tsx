import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { lazyPart } from 'kits/loaders/lazyPart'
import { ownValue } from 'kits/react-tools/ownValue'
import { useDocumentTitle } from 'kits/react-tools/useDocumentTitle'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { type ComponentType, useEffect, useState } from 'react'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useSplitPaneContext } from '~/navigation/SplitPane'
import { Events } from './Pages/Events'
import { PagePlace } from './Pages/PagePlace'

const place = <PagePlace />
const Details = lazyPart(() => import('./Pages/Details'), place)

/** The pages that a room can have, by the keys that the server gives them. */
export const dashboardPageMap: Partial<Record<string, ComponentType>> = {
  details: Details,
  analytics: lazyPart(() => import('./Pages/Analytics'), place),
  events: Events,
  helpdesk: lazyPart(() => import('./Pages/HelpDesk'), place),
  policy: lazyPart(() => import('./Pages/Policy'), place),
  tasks: lazyPart(() => import('./Pages/Tasks/RoomTaskDashboard'), place),
  training: lazyPart(() => import('./Pages/Training'), place),
}

/** In ms. By then the posts have mostly come. */
const REST = 1000

/** On a phone the page is out of sight at first: what the member waits for comes before it. */
function useIsWanted() {
  const { isMobile } = useMobileDesktopMedia()
  const { showDetails } = useSplitPaneContext()
  const [isWanted, setWanted] = useState(false)
  if (!isWanted && (!isMobile || showDetails)) setWanted(true)
  useEffect(() => {
    const timer = setTimeout(setWanted, REST, true)
    return () => clearTimeout(timer)
  }, [])
  return isWanted
}

/** Names the browser's tab, as the page will. */
function UnseenPage() {
  useDocumentTitle(useRoomPostListContext().roomName)
  return place
}

/** The page of the open room that the address or its owners have chosen. */
export function DashboardPage() {
  const { roomId, dashboardPage, renderComponent, options } = useRoomPostListContext()
  const isWanted = useIsWanted()
  useEffect(() => {
    if (isWanted) Details.fetchCode().catch(() => {}) // most rooms open with it; tried again when it is drawn
  }, [isWanted])
  if (!renderComponent) return place
  if (!isWanted) return <UnseenPage />
  const Page = ownValue(dashboardPageMap, dashboardPage)
  // As the server tells it: `isMember` changes before a member is in.
  const isOutside = !!options?.some(({ id }) => id === 'join_room')
  return (
    <ErrorBoundary resetKey={`${roomId} ${dashboardPage}`}>
      {/* each room's page begins anew, and once its member has joined: from outside there is less to see, or nothing */}
      {Page && <Page key={`${roomId} ${isOutside}`} />}
    </ErrorBoundary>
  )
}
