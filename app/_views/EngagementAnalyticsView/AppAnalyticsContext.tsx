/*
 * Holds the chosen report period in state, queries the analytics for it, and hands both down
 * through one React context, so that the components below share a single query and a single
 * period.
 */
import { createContext, type ReactNode, useContext, useState } from 'react'
import { type ReportPeriod, useAppAnalytics } from '~/graphql/hooks/analytics/query/useAppAnalytics'

function useAppAnalyticsState() {
  const [period, setPeriod] = useState<ReportPeriod>({ reportType: 'week' })
  const { data, ...state } = useAppAnalytics(period)
  return { ...state, ...period, setPeriod, data, isRunning: data?.status === 'running' }
}

/**
 * Null outside the provider, where taking fields from the hook's result throws.
 */
const AppAnalyticsContext = createContext<ReturnType<typeof useAppAnalyticsState> | null>(null)

/** Only for what stands within the screen. */
export const useAppAnalyticsContext = () => useContext(AppAnalyticsContext)!

export const AppAnalyticsContextProvider = ({ children }: { children: ReactNode }) => (
  <AppAnalyticsContext value={useAppAnalyticsState()}>{children}</AppAnalyticsContext>
)
