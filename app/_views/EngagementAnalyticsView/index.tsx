import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { Base } from '~/_views/RoomViews/DashbboardPages/Pages/Base'
import { AnalyticsContent } from './AnalyticsContent'
import { AnalyticsTypePicker } from './AnalyticsTypePicker'
import { AppAnalyticsContextProvider } from './AppAnalyticsContext'

const Column = styled('div')({ height: '100%', overflow: 'hidden auto' })

/** How the whole organisation takes part. */
export default function EngagementAnalyticsView() {
  return (
    <ErrorBoundary>
      <AppAnalyticsContextProvider>
        <Column>
          <Base
            type="appAnalytics"
            label={<Translate id="engagement_analytics" />}
            extraProps={<AnalyticsTypePicker />}
            variant="large"
          >
            <AnalyticsContent />
          </Base>
        </Column>
      </AppAnalyticsContextProvider>
    </ErrorBoundary>
  )
}
