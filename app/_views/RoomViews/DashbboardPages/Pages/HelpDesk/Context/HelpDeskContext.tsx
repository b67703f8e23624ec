/*
 * Holds the state of the help desk page: the chosen period and the figures read for it. The
 * provider runs the state hook once and shares its result, so that the period toggle, the summary
 * and the ticket counts work on the same data. Lists fall back to empty ones, which lets consumers
 * map over them before anything has arrived.
 */
import { createContext, type ReactNode, useCallback, useContext, useState } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useReadWithPosts } from '~/_views/RoomViews/DashbboardPages/Pages/shared/useReadWithPosts'
import { useHelpDeskDashboard } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboard'
import { DaysBackMap, type DaysBackType } from './helpDeskState'

function useHelpDeskState() {
  const { roomId } = useRoomPostListContext()
  const [daysBackStateType, onSetDaysBack] = useState<DaysBackType>('overall')
  const daysBack = DaysBackMap[daysBackStateType]
  const { getHelpDeskDashboard, data, loading, error } = useHelpDeskDashboard({ roomId })
  // Gets a new identity whenever the period changes, for instance from 0 to 7 days, so
  // useReadWithPosts below receives a callback bound to the current period.
  const refetch = useCallback(() => getHelpDeskDashboard(daysBack), [getHelpDeskDashboard, daysBack])
  useReadWithPosts(roomId, refetch)
  return {
    roomId: Number.parseInt(roomId, 10),
    daysBack,
    daysBackStateType,
    onSetDaysBack,
    loading,
    error,
    refetch,
    hasFigures: !!data,
    summary: data?.summary ?? [],
    status: data?.status ?? [],
    urgency: data?.urgency ?? [],
    category: data?.category ?? [],
    assignees: data?.assignees ?? {},
    customMaps: data?.customMaps ?? undefined,
  }
}

const HelpDeskContext = createContext<ReturnType<typeof useHelpDeskState> | null>(null)

/** Only for what stands within the page or its dialogs. */
export const useHelpDeskContext = () => useContext(HelpDeskContext)!

export const HelpDeskContextProvider = ({ children }: { children: ReactNode }) => (
  <HelpDeskContext value={useHelpDeskState()}>{children}</HelpDeskContext>
)

export const withHelpDeskContext = withProviderAroundModals(HelpDeskContextProvider)
