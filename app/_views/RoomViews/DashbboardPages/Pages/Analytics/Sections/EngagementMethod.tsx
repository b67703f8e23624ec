/*
 * Lists the members who take part in the chosen way, with toggles for the other ways. The choice
 * lives in the context, which also picks the list that belongs to it.
 */
import { faInbox } from '@fortawesome/free-solid-svg-icons/faInbox'
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { Translate } from '~/_translate/Translate'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { InformationBar } from '~/_views/RoomViews/DashbboardPages/Pages/shared/InformationBar'
import { useAnalyticsContext } from '../Context/AnalyticsContext'
import { SectionHeader } from './SectionHeader'
import { Users } from './Users'

/**
 * Both maps need a key for each choice in the context: "email" is labelled by `email_only` and
 * reported as `users_engaged_through_email_only`.
 */
const labels = { appEmail: 'app_and_email', email: 'email_only', notEngaged: 'not_engaged' }
const reports = {
  appEmail: 'users_engaged_through_app_email',
  email: 'users_engaged_through_email_only',
  notEngaged: 'users_not_engaged',
}

/** Members by the way in which they take part. */
export function EngagementMethod() {
  // An empty list loses its report and says "Nobody", but keeps the toggles, so the other lists
  // stay within reach.
  const { userEngagementMethod: users, engagementMethodType, onSetEngagementMethod } = useAnalyticsContext()
  return (
    <Section>
      <SectionHeader
        labelId="engagement_method"
        downloadEnum={users.length ? reports[engagementMethodType] : undefined}
      />
      <ChoiceToggles labels={labels} selected={engagementMethodType} onChange={onSetEngagementMethod} />
      <Users users={users} />
      {!users.length && (
        <InformationBar icon={faInbox}>
          <Translate id="nobody" defaultText="Nobody" />
        </InformationBar>
      )}
    </Section>
  )
}
