import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { lazyPart } from 'kits/loaders/lazyPart'
import { ownValue } from 'kits/react-tools/ownValue'
import { type ComponentType, useEffect } from 'react'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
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

/** The page of the open room that the address or its owners have chosen. */
export function DashboardPage() {
  const { roomId, dashboardPage, renderComponent, options } = useRoomPostListContext()
  useEffect(() => {
    Details.fetchCode().catch(() => {}) // most rooms open with it; tried again when it is drawn
  }, [])
  if (!renderComponent) return place
  const Page = ownValue(dashboardPageMap, dashboardPage)
  // As the server tells it: `isMember` changes before a member is in.
  const isOutside = options.some(({ id }) => id === 'join_room')
  return (
    <ErrorBoundary resetKey={`${roomId} ${dashboardPage}`}>
      {/* each room's page begins anew, and once its member has joined: from outside there is less to see, or nothing */}
      {Page && <Page key={`${roomId} ${isOutside}`} />}
    </ErrorBoundary>
  )
}
