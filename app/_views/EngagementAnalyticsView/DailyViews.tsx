/*
 * Charts one kind of member activity per day, with toggles to choose which. The report comes from
 * the shared context while the choice is local state, so switching reads another part of the same
 * report and changes nothing about the period asked for.
 */
import { useMemo, useState } from 'react'
import { AreaSpline } from '~/_components/Charts/AreaSpline'
import { Card } from '~/_components/FormElements/Card'
import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { Translate } from '~/_translate/Translate'
import { StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useAppAnalyticsContext } from './AppAnalyticsContext'

/**
 * The keys are also those read from dailyActivity, so an entry added here needs figures of the
 * same name there.
 */
const labels = { activeUsers: 'active_users', loggedInUsers: 'logged_in', contentCreators: 'content_creators' }
interface Activity {
  categories?: string[]
  values?: number[]
}

/** What happened day by day. */
export function DailyViews() {
  const { data } = useAppAnalyticsContext()
  const [selectedActivity, setSelectedActivity] = useState<keyof typeof labels>('activeUsers')
  const activity: Activity | undefined = data?.dailyActivity?.[selectedActivity]
  // Memoised so that the array stays the same until the activity changes. Without data it is one
  // empty series.
  const series = useMemo(() => [{ data: activity?.values ?? [] }], [activity])
  return (
    <Section>
      <StyledLabel as="h2" label={<Translate id="daily_activity" />} />
      <Card>
        <ChoiceToggles labels={labels} selected={selectedActivity} onChange={setSelectedActivity} />
        <AreaSpline series={series} categories={activity?.categories ?? []} />
      </Card>
    </Section>
  )
}
