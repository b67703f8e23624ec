import { createContext, type ReactNode, useCallback, useContext, useLayoutEffect, useMemo, useReducer } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useAnalyticsDashboard } from '~/graphql/hooks/dashboards/query/useAnalyticsDashboard'
import {
  type EngagementMethodType,
  getInitialState,
  reducer,
  type UserViewToggleType,
  type ViewToggleType,
} from './analyticsState'

function useAnalyticsState() {
  const { roomId } = useRoomPostListContext()
  const [state, dispatch] = useReducer(reducer, undefined, getInitialState)
  const { date, pageView, viewsByBrowser, userPageView, engagementMethod } = state
  const { getAnalyticsDashboard, data, loading, error } = useAnalyticsDashboard({ roomId })
  const refetch = useCallback(() => getAnalyticsDashboard(date), [getAnalyticsDashboard, date])
  useLayoutEffect(() => {
    refetch().catch(() => {}) // `error` tells
  }, [refetch])

  const actions = useMemo(
    () => ({
      onSetDate: (date: string) => dispatch({ type: 'setDate', date }),
      onSetPageView: (pageView: ViewToggleType) => dispatch({ type: 'setPageView', pageView }),
      onSetViewByBrowser: (viewsByBrowser: ViewToggleType) => dispatch({ type: 'setViewsByBrowser', viewsByBrowser }),
      onSetUserPageView: (userPageView: UserViewToggleType) => dispatch({ type: 'setUserPageView', userPageView }),
      onSetEngagementMethod: (engagementMethod: EngagementMethodType) =>
        dispatch({ type: 'setEngagementMethod', engagementMethod }),
    }),
    [],
  )
  return {
    ...actions,
    roomId,
    loading,
    error,
    refetch,
    hasFigures: !!data,
    date,
    pageViewType: pageView,
    viewsByBrowserType: viewsByBrowser,
    userPageViewType: userPageView,
    engagementMethodType: engagementMethod,
    postsCount: data?.postsCount ?? 0,
    commentsCount: data?.commentsCount ?? 0,
    attachmentsCount: data?.attachmentsCount ?? 0,
    pageViews: data?.pageViews?.[pageView],
    viewsByBrowser: data?.viewsByBrowser?.[viewsByBrowser],
    mostViewedPosts: data?.mostViewedPosts ?? [],
    mostViewedAttachments: data?.mostViewedAttachments ?? [],
    mapData: data?.mapData ?? [],
    userPageViews: data?.userPageViews?.[userPageView],
    userEngagementMethod: data?.userEngagementMethod?.[engagementMethod] ?? [],
  }
}

const AnalyticsContext = createContext<ReturnType<typeof useAnalyticsState> | null>(null)

/** Only for what stands within the page or its dialogs. */
export const useAnalyticsContext = () => useContext(AnalyticsContext)!

export const AnalyticsContextProvider = ({ children }: { children: ReactNode }) => (
  <AnalyticsContext value={useAnalyticsState()}>{children}</AnalyticsContext>
)

export const withAnalyticsContextProvider = withProviderAroundModals(AnalyticsContextProvider)
