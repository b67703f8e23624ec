import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { lazyPart } from 'kits/loaders/lazyPart'
import { type ComponentType, useEffect } from 'react'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { Events } from './Pages/Events'
import { PagePlace } from './Pages/PagePlace'
import { RoomPage } from './Pages/RoomPage'

const Details = lazyPart(() => import('./Pages/Details'), <PagePlace />)

/** The pages that a room can have, by the keys that the server gives them. */
export const dashboardPageMap: Partial<Record<string, ComponentType>> = {
  details: Details,
  analytics: () => <RoomPage type="analytics" labelId="analytics" />,
  events: Events,
  helpdesk: () => <RoomPage type="helpdesk" labelId="help_desk" />,
  policy: () => <RoomPage type="policy" labelId="policy" />,
  tasks: () => <RoomPage type="tasks" labelId="tasks" />,
  training: () => <RoomPage type="training" labelId="training" />,
}

/** The page of the open room that the address or its owners have chosen. */
export function DashboardPage() {
  const { roomId, dashboardPage, renderComponent } = useRoomPostListContext()
  useEffect(() => {
    Details.fetchCode().catch(() => {}) // most rooms open with it; tried again when it is drawn
  }, [])
  if (!renderComponent) return <PagePlace />
  const Page = dashboardPageMap[dashboardPage]
  return <ErrorBoundary resetKey={`${roomId} ${dashboardPage}`}>{Page && <Page />}</ErrorBoundary>
}
