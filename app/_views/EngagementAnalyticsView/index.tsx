import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { DashboardScreen } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { AnalyticsContent } from './AnalyticsContent'
import { AppAnalyticsContextProvider } from './AppAnalyticsContext'
import { HeaderControls } from './HeaderControls'

/** How the whole organisation takes part. */
export default function EngagementAnalyticsView() {
  return (
    <ErrorBoundary>
      <AppAnalyticsContextProvider>
        <DashboardScreen type="appAnalytics" labelId="engagement_analytics" extraProps={<HeaderControls />}>
          <AnalyticsContent />
        </DashboardScreen>
      </AppAnalyticsContextProvider>
    </ErrorBoundary>
  )
}
