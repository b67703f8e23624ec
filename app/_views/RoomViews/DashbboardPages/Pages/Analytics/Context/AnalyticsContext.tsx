/*
 * Holds the chosen month, the choice of each toggle and the figures asked for, and shares them
 * with the whole page. A new month leads to a new request, while a toggle only picks another part
 * of the figures at hand. Missing parts become zeros, empty lists or empty objects, so most
 * sections needn't check for null.
 */
import dayjs from 'dayjs'
import { createContext, type ReactNode, useCallback, useContext, useLayoutEffect, useState } from 'react'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import {
  type EngagementMethodType,
  type UserViewToggleType,
  useAnalyticsDashboard,
  type ViewToggleType,
} from '~/graphql/hooks/dashboards/query/useAnalyticsDashboard'

/** As "2025-05": the last month that is over. The running one says little yet. */
const getLastMonth = () => dayjs().subtract(1, 'month').format('YYYY-MM')

function useAnalyticsState() {
  const { roomId } = useRoomPostListContext()
  // Passed as a function, so that the month is worked out only at the first draw. In January 2026
  // it gives "2025-12".
  const [date, onSetDate] = useState(getLastMonth)
  const [pageView, onSetPageView] = useState<ViewToggleType>('overall')
  const [viewsByBrowser, onSetViewByBrowser] = useState<ViewToggleType>('overall')
  const [userPageView, onSetUserPageView] = useState<UserViewToggleType>('top')
  const [engagementMethod, onSetEngagementMethod] = useState<EngagementMethodType>('appEmail')
  const { getAnalyticsDashboard, data, loading, error } = useAnalyticsDashboard({ roomId })
  // Changes with the month, and so sets off the effect below. `getAnalyticsDashboard` must keep
  // its identity between draws, or each draw would ask again.
  const refetch = useCallback(() => getAnalyticsDashboard(date), [getAnalyticsDashboard, date])
  useLayoutEffect(() => {
    refetch().catch(() => {}) // `error` tells
  }, [refetch])

  // The `…Type` fields are the choices, and the fields without it are the figures chosen.
  // `hasPageViews` and `hasViewsByBrowser` look at every choice instead: with overall `[7]` and
  // unique null, the section stays while "Unique" is empty, and its toggle still leads back.
  return {
    onSetDate,
    onSetPageView,
    onSetViewByBrowser,
    onSetUserPageView,
    onSetEngagementMethod,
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
    pageViews: data?.pageViews?.[pageView] ?? {},
    hasPageViews: Object.values(data?.pageViews ?? {}).some((days) => days?.categories?.length && days.values?.length),
    viewsByBrowser: data?.viewsByBrowser?.[viewsByBrowser],
    hasViewsByBrowser: Object.values(data?.viewsByBrowser ?? {}).some((slices) => slices?.length),
    mostViewedPosts: data?.mostViewedPosts ?? [],
    mostViewedAttachments: data?.mostViewedAttachments ?? [],
    mapData: data?.mapData ?? [],
    userPageViews: data?.userPageViews?.[userPageView] ?? {},
    userEngagementMethod: data?.userEngagementMethod?.[engagementMethod] ?? [],
  }
}

/**
 * Null outside the provider, so a stray reader fails at once.
 */
const AnalyticsContext = createContext<ReturnType<typeof useAnalyticsState> | null>(null)

/** Only for what stands within the page or its dialogs. */
export const useAnalyticsContext = () => useContext(AnalyticsContext)!

export const AnalyticsContextProvider = ({ children }: { children: ReactNode }) => (
  <AnalyticsContext value={useAnalyticsState()}>{children}</AnalyticsContext>
)

export const withAnalyticsContextProvider = withProviderAroundModals(AnalyticsContextProvider)
