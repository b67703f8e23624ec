/*
 * Puts the analytics screen together: the provider wraps both the content and the period picker,
 * so the two work on one period and one report.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { DashboardScreen } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { AnalyticsContent } from './AnalyticsContent'
import { AnalyticsTypePicker } from './AnalyticsTypePicker'
import { AppAnalyticsContextProvider } from './AppAnalyticsContext'

/** How the whole organisation takes part. */
export default function EngagementAnalyticsView() {
  // The boundary stands outside the provider, so it also catches what the provider throws while
  // drawing.
  return (
    <ErrorBoundary>
      <AppAnalyticsContextProvider>
        <DashboardScreen type="appAnalytics" labelId="engagement_analytics" extraProps={<AnalyticsTypePicker />}>
          <AnalyticsContent />
        </DashboardScreen>
      </AppAnalyticsContextProvider>
    </ErrorBoundary>
  )
}
