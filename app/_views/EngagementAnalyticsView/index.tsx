import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function EngagementAnalyticsView() {
  return <ScreenTitle id="engagement_analytics" defaultText="Engagement analytics" />
}
