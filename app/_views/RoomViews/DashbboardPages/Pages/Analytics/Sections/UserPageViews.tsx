/*
 * Lists members of the chosen level of use, with the range of their page views above.
 */
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { Translate } from '~/_translate/Translate'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { InformationBar } from '~/_views/RoomViews/DashbboardPages/Pages/shared/InformationBar'
import { useAnalyticsContext } from '../Context/AnalyticsContext'
import { SectionHeader } from './SectionHeader'
import { Users } from './Users'

const labels = { top: 'top', middle: 'middle', low: 'low' }
/**
 * Keyed by the same choices as the toggles: "low" asks for `low_usage_users`.
 */
const reports = { top: 'top_usage_users', middle: 'middle_usage_users', low: 'low_usage_users' }

/** Members by how much they use the room. */
export function UserPageViews() {
  // The context gives an empty object when the choice has no figures. The list is then empty and
  // the bar says "0 page views", while toggles and report stay.
  const {
    userPageViews: { users = [], range },
    userPageViewType,
    onSetUserPageView,
  } = useAnalyticsContext()
  return (
    <Section>
      <SectionHeader labelId="page_views" downloadEnum={reports[userPageViewType]} />
      <ChoiceToggles labels={labels} selected={userPageViewType} onChange={onSetUserPageView} />
      <InformationBar>
        {range || 0} <Translate id="page_views" />
      </InformationBar>
      <Users users={users} />
    </Section>
  )
}
